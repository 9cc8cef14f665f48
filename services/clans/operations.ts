export type OperationType =
  'create_clan' | 'disband_clan' | 'alter_clan' | 'add_member' | 'remove_member' | 'alter_member'

export type OperationEnd = 'ready' | 'cancel' | 'error'

export interface Operation {
  operation_id: number
  type: OperationType
  state: 'running' | OperationEnd
  /** Who asked for it. */
  account_id: number
  /** Whom it concerns, nobody when it is the clan itself. Until it ends, no other operation may concern them. */
  accounts: number[]
  clan_id?: number
  updated_at: number
  endsAt: number
  /** Makes the change when it ends well, and tells what came of it. */
  carryOut: () => object
  result: object
}

/** Changes of clans are accepted at once and carried out some time later. */
export class Operations {
  private readonly all: Operation[] = []
  /** How long the next ones take, and how they end. */
  seconds = 8
  end: OperationEnd = 'ready'

  constructor(private readonly now: () => number) {}

  begin(operation: Pick<Operation, 'type' | 'account_id' | 'accounts' | 'clan_id' | 'carryOut'>): Operation {
    const updated_at = this.now()
    const endsAt = updated_at + this.seconds
    const operation_id = 7001 + this.all.length
    const begun: Operation = { ...operation, operation_id, state: 'running', updated_at, endsAt, result: {} }
    this.all.push(begun)
    return begun
  }

  get running(): Operation[] {
    return this.all.filter(({ state }) => state === 'running')
  }

  /** Ends what has run its time. */
  settle(): void {
    for (const operation of this.running) {
      if (operation.endsAt > this.now()) continue
      operation.state = this.end
      operation.updated_at = operation.endsAt
      if (this.end === 'ready') operation.result = operation.carryOut()
    }
  }

  of(account_id: number): Operation[] {
    return this.all.filter((operation) => operation.account_id === account_id)
  }
}
