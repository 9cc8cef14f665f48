/** Ends a call to the web API: the service answers with this code. */
export class Refusal extends Error {
  constructor(readonly code: string) {
    super(code)
  }
}
