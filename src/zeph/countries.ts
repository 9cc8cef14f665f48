/*
 * This file runs when the app is built, and only the table that it makes is shipped: a phone would need half a second for
 * it, and may know the names in its own language only.
 */

type Names = Record<string, string>

/** All countries of ISO 3166-1, in the order in which a list without a language of its own shows them. */
const codes = (
  'BD BE BF BG BA BB WF BL BM BN BO BH BI BJ BT JM BV BW WS BQ BR BS JE BY BZ RU RW RS LT RE LU LR RO LS GW GU GT GS GR ' +
  'GQ GP JP GY GG GF GE GD GB GA GN GM GL KW GI GH OM JO HR HT HU HK HN HM KR AD PR PS PW PT KN PY AI PA PF PG PE PK PH ' +
  'PN PL PM ZM EH EE EG ZA EC AL AO KZ ET ZW KY ES ER ME MD MG MF MA MC UZ MM ML MO MN MH MK MU MT MW MV MQ MP MS MR AU ' +
  'UG MY MX VU FR AW AF AX FI FJ FK FM FO NI NL NO NA NC NE NF NG NZ NP NR NU CK CI CH CO CN CM CL CC CA CG CF CD CZ CY ' +
  'CX CR KP CW CV CU SZ SY SX KG KE SS SR KI KH SV KM ST SK SJ SI SH SO SN SM SL SC SB SA SG SE SD DO DM DJ DK DE YE AT ' +
  'DZ US LV UY YT UM TZ LC LA TV TW TT TR LK LI TN TO TL TM TJ TK TH TF TG TD TC LY VA VC AE VE AG VG IQ VI IS IR AM IT ' +
  'VN AQ AS AR IM IL IO IN LB AZ IE ID UA QA MZ'
).split(' ')

/** Their long names are those of offices. */
const withShortName = ['HK', 'MO', 'PS']

function namesIn(language: string, own: Names = {}): Names {
  const long = new Intl.DisplayNames(language, { type: 'region' })
  const short = new Intl.DisplayNames(language, { type: 'region', style: 'short' })
  const nameOf = (code: string) => own[code] ?? (withShortName.includes(code) ? short : long).of(code)!
  return Object.fromEntries(codes.map((code) => [code, nameOf(code)]))
}

/** The English names are those of ISO 3166-1. */
const en = namesIn('en', {
  AG: 'Antigua and Barbuda',
  AX: 'Aland Islands',
  BA: 'Bosnia and Herzegovina',
  BL: 'Saint Barthélemy',
  BN: 'Brunei Darussalam',
  BO: 'Bolivia, Plurinational State of',
  BQ: 'Bonaire, Sint Eustatius and Saba',
  CD: 'Congo, Democratic Republic of the',
  CG: 'Congo',
  CI: "Côte d'Ivoire",
  CV: 'Cabo Verde',
  FK: 'Falkland Islands (Malvinas)',
  FM: 'Micronesia, Federated States of',
  GS: 'South Georgia and the South Sandwich Islands',
  HM: 'Heard Island and McDonald Islands',
  IR: 'Iran, Islamic Republic of',
  KN: 'Saint Kitts and Nevis',
  KP: "Korea, Democratic People's Republic of",
  KR: 'Korea, Republic of',
  LA: "Lao People's Democratic Republic",
  LC: 'Saint Lucia',
  MD: 'Moldova, Republic of',
  MF: 'Saint Martin (French part)',
  MM: 'Myanmar',
  PM: 'Saint Pierre and Miquelon',
  PN: 'Pitcairn',
  PS: 'Palestine, State of',
  RU: 'Russian Federation',
  SH: 'Saint Helena, Ascension and Tristan da Cunha',
  SJ: 'Svalbard and Jan Mayen',
  ST: 'Sao Tome and Principe',
  SX: 'Sint Maarten (Dutch part)',
  SY: 'Syrian Arab Republic',
  TC: 'Turks and Caicos Islands',
  TT: 'Trinidad and Tobago',
  TZ: 'Tanzania, United Republic of',
  UM: 'United States Minor Outlying Islands',
  VA: 'Holy See',
  VC: 'Saint Vincent and the Grenadines',
  VE: 'Venezuela, Bolivarian Republic of',
  VG: 'Virgin Islands, British',
  VI: 'Virgin Islands, U.S.',
  VN: 'Viet Nam',
  WF: 'Wallis and Futuna',
})
const es = namesIn('es', { SX: 'San Martín' })

const columns: Record<string, Names> = {
  el: namesIn('el'),
  en,
  vi: namesIn('vi'),
  it: namesIn('it'),
  'pt-br': namesIn('pt-BR'),
  cs: namesIn('cs', { MF: 'Svatý Martin', SX: 'Svatý Martin' }),
  es,
  ru: namesIn('ru', { US: 'США' }),
  pt: { ...en, PS: 'Palestina', CW: 'Curaçau' },
  'es-ar': namesIn('es-AR'),
  tr: namesIn('tr'),
  'es-mx': es,
  'zh-cn': en,
  th: namesIn('th'),
  ro: namesIn('ro'),
  pl: namesIn('pl', { KR: 'Republika Korei', US: 'USA' }),
  fr: namesIn('fr', { SX: 'Saint-Martin' }),
  bg: namesIn('bg'),
  de: namesIn('de', { KR: 'Korea, Republik' }),
  hu: namesIn('hu'),
  ja: namesIn('ja', { KR: '大韓民国' }),
  ko: namesIn('ko'),
  ms: namesIn('ms'),
  'zh-tw': namesIn('zh-TW'),
}

/** Country code to the country's names by language. */
export const CountryDict = Object.fromEntries(
  codes.map((code) => [
    code,
    Object.fromEntries(Object.entries(columns).map(([language, names]) => [language, names[code]!])),
  ]),
)
