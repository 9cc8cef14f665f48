import type { Command, Report } from './control.ts'

type Request = (address: string, init?: RequestInit) => Response | Promise<Response>

/**
 * Switches faults and reads the sinks from a test: of the services beside the app at `origin`, or of those that the test
 * has made itself when it gives their `request`.
 */
export function servicesControl(origin = '', request: Request = fetch) {
  const address = `${origin}/services/control`
  return {
    async send(command: Command): Promise<void> {
      const answer = await request(address, { method: 'POST', body: JSON.stringify(command) })
      if (!answer.ok) throw new Error(await answer.text())
    },
    async look(): Promise<Report> {
      const answer = await request(address)
      return answer.json()
    },
  }
}
