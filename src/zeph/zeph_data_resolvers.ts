/** The naval applet's data resolvers. The export names are the names that layouts use, with the ending. */

export { Account_Level_Resolver } from './data_resolvers/account_level.ts'
export { Account_Stats_Resolver } from './data_resolvers/account_stats.ts'
export { All_Achievements_Resolver } from './data_resolvers/all_achievements.ts'
export { Player_Achievements_Resolver } from './data_resolvers/player_achievements.ts'
export { Player_Ship_Stats_Resolver } from './data_resolvers/player_ship_stats.ts'
export { Player_Stats_Resolver } from './data_resolvers/player_stats.ts'
export { Season_Info_Resolver } from './data_resolvers/season_info.ts'
export { Ship_Count_Resolver } from './data_resolvers/ship_count.ts'
export { Ship_Prerequisite_Resolver } from './data_resolvers/ship_prerequisite.ts'
export { Ship_Stats_Resolver } from './data_resolvers/ship_stats.ts'
export { Stats_By_Date_Resolver } from './data_resolvers/stats_by_date.ts'
