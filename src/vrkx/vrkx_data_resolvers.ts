/** The tank applet's data resolvers. The export names are the names that layouts use, with the ending. */
export { PlayerStatResolver } from './data_resolvers/player_stat.ts'
