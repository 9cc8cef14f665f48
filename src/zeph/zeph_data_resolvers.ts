/** The naval applet's data resolvers. The export names are the names that layouts use, with the ending. */
export {}
