/*
 * Serves a page that stands in for a video host's player, without any film file. Its script draws
 * on a canvas and feeds the canvas to the video element as a live stream. The "play" event sets
 * the clock to 0 and starts the drawing, after stopping a loop that may still run. Such a stream
 * has no end of its own, so after 12 seconds the script pauses the video and reports "ended"
 * itself. The events go to the frame element around the page, where the app listens.
 */
import { Hono } from 'hono'
import { html, raw } from 'hono/html'
import { videos } from '../data/news.ts'
import { mayFail } from '../faults.ts'
import type { Env } from '../state.ts'

const style = `
  body { margin: 0; background: #000 }
  video { width: 100vw; height: 100vh }
`

/** The film is drawn while it plays: a vehicle on its way through hills at dusk. */
const player = `
  const seconds = 12
  const video = document.querySelector('video')
  const canvas = Object.assign(document.createElement('canvas'), { width: 640, height: 360 })
  const pen = canvas.getContext('2d')

  const hills = (colour, base, height, shift) => {
    pen.fillStyle = colour
    pen.beginPath()
    pen.moveTo(0, 360)
    for (let x = 0; x <= 640; x += 8) pen.lineTo(x, base - height * (Math.sin((x + shift) / 90) + Math.sin((x + shift) / 37) / 3))
    pen.lineTo(640, 360)
    pen.fill()
  }

  function draw(time) {
    const sky = pen.createLinearGradient(0, 0, 0, 300)
    sky.addColorStop(0, '#1a2230')
    sky.addColorStop(1, '#c25a1d')
    pen.fillStyle = sky
    pen.fillRect(0, 0, 640, 360)
    hills('#3b2f35', 235, 30, time * 12)
    hills('#241e22', 270, 18, time * 45)
    hills('#0f0d0e', 312, 5, time * 130)
    const bump = Math.sin(time * 9) * 1.5
    pen.fillRect(260, 282 + bump, 110, 18)
    pen.fillRect(285, 266 + bump, 50, 18)
    pen.fillRect(330, 271 + bump, 70, 5)
    for (let wheel = 0; wheel < 5; wheel++) {
      pen.beginPath()
      pen.arc(272 + wheel * 21, 302 + bump, 10, 0, 7)
      pen.fill()
    }
    pen.globalAlpha = Math.max(0, Math.min(1, time, 4 - time))
    pen.fillStyle = '#fff'
    pen.font = 'bold 34px system-ui, sans-serif'
    pen.textAlign = 'center'
    pen.fillText(document.title, 320, 120)
    pen.globalAlpha = 1
  }

  // The app listens on the frame, which hears nothing of the film by itself.
  const tell = (name) => frameElement?.dispatchEvent(new Event(name))

  let started
  let next
  function roll() {
    const time = (performance.now() - started) / 1000
    draw(time)
    if (time < seconds) next = requestAnimationFrame(roll)
    else {
      video.pause()
      tell('ended')
    }
  }

  video.addEventListener('canplay', () => tell('canplay'))
  video.addEventListener('play', () => {
    cancelAnimationFrame(next)
    started = performance.now()
    roll()
  })
  draw(0)
  video.srcObject = canvas.captureStream(30)
`

/** The player page of the video host: one video element and its film. */
export const videoPlayer = new Hono<Env>().get('/video/embed/:id', mayFail('player'), (context) => {
  // Takes the first of the title's languages, as the path names none. An unknown id still gets a
  // film, under the title "Video".
  const title = Object.entries(videos).find(([id]) => id === context.req.param('id'))?.[1][0] ?? 'Video'
  // The title is escaped, while style and script go in raw, since escaped quotes and arrows would
  // break them. The script stands behind the video element because it looks for it at once, and it
  // reads the film's caption from the page's title.
  return context.html(html`<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1">
    <title>${title}</title>
    <style>${raw(style)}</style>
  </head>
  <body>
    <video autoplay muted playsinline controls></video>
    <script>${raw(player)}</script>
  </body>
</html>`)
})
