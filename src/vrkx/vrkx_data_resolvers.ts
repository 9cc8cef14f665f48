/** The tank applet's data resolvers. The export names are the names that layouts use, with the ending. */
export { AllAchievements_Resolver } from './data_resolvers/all_achievements.ts'
export { PlayerAchievement_Resolver } from './data_resolvers/player_achievement.ts'
export { PlayerStatResolver } from './data_resolvers/player_stat.ts'
export { TankStatResolver } from './data_resolvers/tank_stat.ts'
