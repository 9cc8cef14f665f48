/** The app's view, CSS px. */
const sizes = { phone: { width: 360, height: 640 }, tablet: { width: 768, height: 1024 } }

/**
 * @template {Element} E
 * @param {string} selector
 * @param {new () => E} type
 */
function find(selector, type) {
  const element = document.querySelector(selector)
  if (!(element instanceof type)) throw new Error(`The page has no ${selector}.`)
  return element
}

const device = find('#device', HTMLElement)
const form = find('form', HTMLFormElement)
const frame = find('iframe', HTMLIFrameElement)
const stage = find('main', HTMLElement)

/** Shows the device upright or turned, and no larger than the window allows. */
function fitWindow() {
  const { width, height } = sizes[device.dataset['size'] === 'tablet' ? 'tablet' : 'phone']
  const isTurned = device.dataset['orientation'] === 'landscape'
  frame.width = `${isTurned ? height : width}`
  frame.height = `${isTurned ? width : height}`
  const scale = Math.min(1, stage.clientWidth / device.offsetWidth, stage.clientHeight / device.offsetHeight)
  device.style.scale = `${scale}`
}

function start() {
  const choice = new URLSearchParams([...new FormData(form)].map(([name, value]) => [name, String(value)]))
  device.classList.add('starting')
  Object.assign(device.dataset, Object.fromEntries(choice), { orientation: 'portrait' })
  find('#back', HTMLButtonElement).disabled = choice.get('platform') === 'iOS'
  frame.hidden = false
  fitWindow()
  frame.contentWindow?.location.replace(`../phone.html?${choice}`)
}

/** @param {string} name an event of the phone bridge */
const send = (name) => frame.contentDocument?.dispatchEvent(new Event(name))

const clicks = {
  '#back': () => send('backbutton'),
  '#resume': () => send('resume'),
  '#restart': start,
  '#launcher': start,
}
for (const [selector, onClick] of Object.entries(clicks)) find(selector, HTMLElement).addEventListener('click', onClick)

form.addEventListener('change', start)
addEventListener('resize', fitWindow)
frame.addEventListener('started', () => device.classList.remove('starting'))
frame.addEventListener('exit', () => {
  frame.hidden = true
})
frame.addEventListener('turn', (event) => {
  device.dataset['orientation'] = /** @type {CustomEvent} */ (event).detail
  fitWindow()
  frame.contentWindow?.dispatchEvent(new Event('orientationchange'))
})

function showTime() {
  const time = new Date()
  find('time', HTMLElement).textContent = time.toTimeString().slice(0, 5)
  setTimeout(showTime, 60_000 - (time.getTime() % 60_000))
}

const control = '../services/control'

/**
 * Whether all that is wanted is present, down to the members of members.
 * @param {object} wanted
 * @param {Record<string, any>} present
 * @returns {boolean}
 */
const holds = (wanted, present) =>
  Object.entries(wanted).every(([name, value]) => {
    // How often a fault still comes changes with every request.
    if (name === 'times') return true
    return typeof value === 'object' ? holds(value, present[name] ?? {}) : present[name] === value
  })

/**
 * Whether the services are already in the state that a command brings about.
 * @param {Record<string, unknown>} command
 * @param {Record<string, unknown> & { faults: Record<string, unknown>[] }} state
 */
const isOn = ({ fault, ...rest }, state) =>
  fault ? state.faults.some((present) => holds(fault, present)) : holds(rest, state)

/** The services say themselves which faults they can play. */
async function showSwitches() {
  const state = await (await fetch(control)).json()
  const buttons = Object.entries(state.switches).map(([name, command]) => {
    const button = document.createElement('button')
    button.type = 'button'
    button.textContent = name
    button.ariaPressed = `${isOn(command, state)}`
    button.addEventListener('click', async () => {
      await fetch(control, { method: 'POST', body: JSON.stringify(command) })
      showSwitches()
    })
    return button
  })
  find('#switches', HTMLElement).replaceChildren(...buttons)
}

/** Until somebody chooses, the game is that of the installation. */
async function showGame() {
  const { common } = await (await fetch('../settings.json')).json()
  const game = common.appFile?.split('/')[1] ?? 'vrkx'
  find(`[name=game][value=${game}]`, HTMLInputElement).checked = true
  device.dataset['game'] = game
}

start()
showGame()
showTime()
showSwitches()

export {}
