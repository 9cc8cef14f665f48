import { giveUp } from './setup.mjs'

/**
 * Starts a server on the port that `PORT` names; ends the command with one line when it can't.
 * @template Server
 * @param {(options: { port: number, strictPort: true }) => Promise<Server>} start
 */
export function serve(start) {
  const port = Number(process.env.PORT ?? 8080)
  return start({ port, strictPort: true }).catch((error) =>
    giveUp(`${error.message}. PORT names another one: PORT=8090 npm start`),
  )
}

/**
 * @param {import('vite').ResolvedServerUrls | null} urls
 */
export function printAddresses(urls) {
  const address = urls?.local[0]
  console.log(`
  The app in a phone   ${address}preview/
  The app alone        ${address}

  Ctrl+C ends it.`)
}
