/*
 * Holds the catalog of goods sold for money, with their texts in six languages. Packs that differ
 * only in size are mapped from a list of amounts, so price, name and contents follow from one
 * number. What an item shows as its contents is kept apart from what it credits: the entitlements
 * are one list, `gold` and `premiumDays` are separate fields. Items that must stay hidden and
 * payments that must fail are entries of the same list.
 */
import { mapText, type Text } from '../languages.ts'
import type { ShipNation } from './ships.ts'

/**
 * A line of an item's contents. It has no link to `gold` or `premiumDays`, so a change to one has
 * to be made in the other as well.
 */
interface Entitlement {
  /**
   * May be 0, for a thing that is to be named without a number.
   */
  quantity: number
  name: Text
  /**
   * Set where the line is a ship, and left out for flags, days and currency.
   */
  nation?: ShipNation
}

/** What is sold for money. */
export interface ShopItem {
  /**
   * Mapped packs build it from their amount, such as `sarvels-2500`, so two packs of one kind
   * can't share an amount.
   */
  id: string
  name: Text
  description: Text
  /** US dollars; the price elsewhere follows. None: not for sale in any country. */
  price?: number
  /**
   * Stands beside `price` and doesn't replace it: Paper Crane keeps 19.99 along with 14.99.
   */
  salePrice?: number
  /**
   * An item can be in several at once, as Paper Crane is in vehicles and specials.
   */
  categories: string[]
  /** Other shops show it, the app doesn't. */
  isElsewhere?: true
  /**
   * Empty for the refused and the hidden items, so code that reads it can't count on a first
   * element.
   */
  entitlements: Entitlement[]
  /** Of the game's own currency, which the player has at once. */
  gold?: number
  /** They come on top of the player's premium time. */
  premiumDays?: number
  /** Nobody's payment for it is accepted. */
  refusal?: string
}

/** The same in every language. */
const same = (text: string): Text => [text, text, text, text, text, text]

/**
 * Singular, because the Grey Lady shows it without a number. The packs of 30 and 180 days use this
 * same array, so it must not be changed in place.
 */
const premiumDay: Text = [
  'Day of premium account',
  'День премиум-аккаунта',
  'Premium-Tag',
  'Día de cuenta prémium',
  'Jour de compte premium',
  'Dzień konta premium',
]
/**
 * Serves twice in a pack: as it is for the entitlement, and through mapText with the amount in
 * front for the title, as in "2500 Sarvels".
 */
const sarvels: Text = ['Sarvels', 'Сарвели', 'Sarvels', 'Sarvels', 'Sarvels', 'Sarvele']
const signalFlag: Text = [
  'Signal flag',
  'Сигнальный флаг',
  'Signalflagge',
  'Bandera de señales',
  'Pavillon de signalisation',
  'Flaga sygnałowa',
]

/**
 * Makes an item whose payment is meant to fail. The code goes into the id, the name and `refusal`,
 * so each one can be told apart in the shop; the id takes it unchanged, spaces included, as in
 * `refused-Card expired`. The price of 1 keeps it from counting as an item that isn't for sale.
 */
const refused = (refusal: string): ShopItem => ({
  id: `refused-${refusal}`,
  name: same(`Refused: ${refusal}`),
  description: same('Every payment for it fails in this way.'),
  price: 1,
  categories: ['specials'],
  entitlements: [],
  refusal,
})

/**
 * Prices of the mapped packs are in proportion to their size: 30 and 180 days cost 10 and 60, 2500
 * and 12500 sarvels cost 10 and 50, 10 and 50 flags cost 2 and 10. Other amounts need a look at
 * the result, since 20 days would give 6.666… The flags credit neither gold nor days.
 */
export const shopItems: readonly ShopItem[] = [
  {
    id: 'grey-lady',
    name: ['Grey Lady', 'Серая леди', 'Graue Dame', 'Dama gris', 'Dame grise', 'Szara Dama'],
    description: [
      'A cruiser that has seen everything, with a berth of her own.',
      'Крейсер, который видел всё, и место у причала.',
      'Ein Kreuzer, der alles gesehen hat, samt Liegeplatz.',
      'Un crucero que lo ha visto todo, con su amarre.',
      'Un croiseur qui a tout vu, avec son mouillage.',
      'Krążownik, który widział już wszystko, wraz z miejscem w porcie.',
    ],
    price: 29.99,
    categories: ['vehicles'],
    entitlements: [
      { quantity: 1, name: same('Grey Lady'), nation: 'uk' },
      { quantity: 3, name: signalFlag },
      // The app names it without a number: a single day.
      { quantity: 0, name: premiumDay },
    ],
    premiumDays: 1,
  },
  {
    id: 'paper-crane',
    name: ['Paper Crane', 'Бумажный журавлик', 'Papierkranich', 'Grulla de papel', 'Grue de papier', 'Papierowy żuraw'],
    description: [
      'Light, fast and gone before the shells arrive.',
      'Лёгкий, быстрый и исчезает раньше, чем прилетят снаряды.',
      'Leicht, schnell und weg, bevor die Granaten kommen.',
      'Ligero, rápido y lejos antes de que lleguen los proyectiles.',
      'Léger, rapide et parti avant les obus.',
      'Lekki, szybki i znika, zanim nadlecą pociski.',
    ],
    price: 19.99,
    salePrice: 14.99,
    categories: ['vehicles', 'specials'],
    entitlements: [{ quantity: 1, name: same('Paper Crane'), nation: 'japan' }],
  },
  ...[30, 180].map(
    (days): ShopItem => ({
      id: `premium-${days}`,
      name: [
        `${days} days of premium account`,
        `Премиум-аккаунт: ${days} дней`,
        `${days} Tage Premium`,
        `${days} días de cuenta prémium`,
        `${days} jours de compte premium`,
        `${days} dni konta premium`,
      ],
      description: [
        'More experience and credits from every battle.',
        'Больше опыта и кредитов за каждый бой.',
        'Mehr Erfahrung und Kreditpunkte aus jedem Gefecht.',
        'Más experiencia y créditos en cada batalla.',
        "Plus d'expérience et de crédits à chaque bataille.",
        'Więcej doświadczenia i kredytów z każdej bitwy.',
      ],
      price: days / 3,
      categories: ['premium'],
      entitlements: [{ quantity: days, name: premiumDay }],
      premiumDays: days,
    }),
  ),
  ...[2500, 12500].map(
    (amount): ShopItem => ({
      id: `sarvels-${amount}`,
      name: mapText(sarvels, (name) => `${amount} ${name}`),
      description: [
        'A chest for the captain who has everything but sarvels.',
        'Сундук для капитана, у которого есть всё, кроме сарвелей.',
        'Eine Truhe für Kapitäne, die alles haben außer Sarvels.',
        'Un cofre para quien lo tiene todo menos sarvels.',
        'Un coffre pour qui a tout sauf des sarvels.',
        'Skrzynia dla kapitana, który ma wszystko prócz sarveli.',
      ],
      price: amount / 250,
      categories: ['gold'],
      entitlements: [{ quantity: amount, name: sarvels }],
      gold: amount,
    }),
  ),
  ...[10, 50].map(
    (count): ShopItem => ({
      id: `signals-${count}`,
      name: mapText(signalFlag, (name) => `${count} × ${name}`),
      description: [
        'For those who like to be understood.',
        'Для тех, кто любит, чтобы его понимали.',
        'Für alle, die gern verstanden werden.',
        'Para quienes gustan de que se les entienda.',
        'Pour qui aime être compris.',
        'Dla tych, którzy lubią być zrozumiani.',
      ],
      price: count / 5,
      categories: ['signals'],
      entitlements: [{ quantity: count, name: signalFlag }],
    }),
  ),
  {
    id: 'only-elsewhere',
    name: same('Sold elsewhere'),
    description: same('The app must not show it.'),
    price: 5,
    categories: ['vehicles'],
    isElsewhere: true,
    entitlements: [],
  },
  {
    id: 'without-price',
    name: same('Without a price'),
    description: same('The app must not show it.'),
    categories: ['vehicles'],
    entitlements: [],
  },
  ...[
    'not_enough_funds',
    'authorization_reject',
    'limit_exceeded',
    'ext_action_required',
    'some_other_code',
    'Card expired',
  ].map(refused),
]
