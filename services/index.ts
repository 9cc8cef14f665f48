import { Hono } from 'hono'
import { cors } from 'hono/cors'
import { control } from './control.ts'
import { feeds } from './feeds.ts'
import { loginPage } from './pages/login.ts'
import { plainPages, smsInbox } from './pages/plain.ts'
import { videoPlayer } from './pages/video.ts'
import { paymentToken } from './payment_token.ts'
import { pictures } from './pictures/index.ts'
import { playStation } from './platforms/playstation.ts'
import { xboxLive } from './platforms/xbox.ts'
import { realmDetection } from './realm_detection.ts'
import { purchaseHost } from './shop/purchase_host.ts'
import { sarvelShop } from './shop/sarvel_shop.ts'
import { shopItemsService } from './shop/shop_items.ts'
import { sinks } from './sinks.ts'
import { type Env, State } from './state.ts'
import { versionFile } from './version_file.ts'
import { webApi } from './web_api/index.ts'

interface Options {
  /** The clock, ms since 1970. */
  now?: () => number
}

/** Where the services stand below the app's own address; the paths of their routes begin behind it. */
const mountPath = '/services'

/**
 * A stand-in for every outside service of the app. It answers requests wherever it runs: under a server, which hands on
 * all that comes to `/services/...`, or right in a test, by `services.request('/services/...')`.
 */
export function createServices({ now = Date.now }: Options = {}): Hono<Env> {
  let state = new State(now)

  // Some of the app's addresses have a double "/" behind a host.
  const getPath = (request: Request) =>
    new URL(request.url).pathname.replace(/\/{2,}/g, '/').replace(new RegExp(`^${mountPath}(?=/)`), '')

  return new Hono<Env>({ getPath })
    .use(cors(), async (context, next) => {
      context.set('state', state)
      context.set('root', new URL(`${mountPath}/`, context.req.url).href)
      context.set('restart', () => {
        state.faults.clear()
        state = new State(now)
        context.set('state', state)
      })
      await next()
    })
    .route('/', control)
    .route('/', versionFile)
    .route('/', realmDetection)
    .route('/', loginPage)
    .route('/', paymentToken)
    .route('/', purchaseHost)
    .route('/', sarvelShop)
    .route('/', shopItemsService)
    .route('/', sinks)
    .route('/', xboxLive)
    .route('/', playStation)
    .route('/', feeds)
    .route('/', plainPages)
    .route('/', smsInbox)
    .route('/', videoPlayer)
    .route('/', pictures)
    .route('/', webApi)
}
