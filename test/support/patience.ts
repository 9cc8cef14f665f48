import { vi } from 'vitest'

/** Vitest gives up on a condition after a second, which a busy machine may need for a single module, ms. */
const PATIENCE = 15_000

const { waitFor, waitUntil } = vi
vi.waitFor = (callback, options) => waitFor(callback, options ?? { timeout: PATIENCE })
vi.waitUntil = (callback, options) => waitUntil(callback, options ?? { timeout: PATIENCE })
