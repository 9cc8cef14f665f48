/** The places in a clan that a player can have. The context holds the number, and screens choose by it what to show. */
export const Place = { none: 0, commander: 1, executiveOfficer: 2, private: 3, changePending: 99 } as const
