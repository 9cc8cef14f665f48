/** The data resolvers that both applets share. The export names are the names that layouts use, with the ending. */
export {}
