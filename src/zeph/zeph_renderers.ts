/**
 * The naval applet's renderers and touch handlers. The export names are the names that layouts use, with the role's
 * ending.
 */
export {}
