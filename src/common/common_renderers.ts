/**
 * The renderers and touch handlers that the screens of both applets name. The export names are the names that layouts
 * use, with the role's ending.
 */
export {}
