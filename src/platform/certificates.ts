type HostAdmission = (host: string, done: () => void, failed: () => void) => void

declare global {
  interface Window {
    jvselfsignedcert?: { allowHost: HostAdmission; denyHost: HostAdmission }
  }
}

const askFor =
  (operation: 'allowHost' | 'denyHost') =>
  (host: string, callback: () => void): void => {
    const plugin = window.jvselfsignedcert
    if (plugin) plugin[operation](host, callback, callback)
    else callback()
  }

/** Lets the web view accept the host's self-signed certificate. Calls back at once where there is no such plug-in. */
export const allowHost = askFor('allowHost')

export const denyHost = askFor('denyHost')
