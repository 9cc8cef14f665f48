const FRAMES = 60

let request = 0

/** Logs how many frames a second the page draws, again and again. */
export function logFramerate(): void {
  let frames = 0
  let start = performance.now()
  const count = (now: number) => {
    if (++frames === FRAMES) {
      console.log(`${Math.round((FRAMES * 1000) / (now - start))} fps`)
      frames = 0
      start = now
    }
    request = requestAnimationFrame(count)
  }
  // The app may start again on the same page.
  cancelAnimationFrame(request)
  request = requestAnimationFrame(count)
}
