/*
 * Shows the login buttons singly, the login screen as one tile, and the buttons for language and
 * picture size. Each tile names a renderer and a touchHandler of the same name. The tiles of the
 * choices page are generated from lists of codes and spread into page(), which takes its entries
 * as separate arguments.
 */
import type { LayoutTable } from '../../../src/core/tilex/layout_types.ts'
import { note, page } from './page.ts'

/**
 * Each code becomes one tile on the choices page, in this order, and is passed on as languageCode.
 */
const languages = ['en', 'ru', 'pl', 'de', 'fr', 'es']

/**
 * The buttons under choices have that same page as their targetLayout, so renaming the key means
 * changing both places. The as const on the generated entries keeps each a pair of size and
 * element; without it map would return plain arrays, which page() does not accept. The three
 * picture sizes are one column wide and leave the fourth column free.
 */
export const loginPages = {
  login: page(
    note('The buttons of the login screen'),
    [
      [4, '17%w'],
      {
        renderer: 'ProviderLoginButton',
        touchHandler: 'ProviderLoginButton',
        data: { providerId: 'xbox', img: 'xboxlogo_ver2', fontEm: 1.5 },
      },
    ],
    [
      [4, '22%w'],
      {
        renderer: 'ProviderLoginButton',
        touchHandler: 'ProviderLoginButton',
        data: {
          providerId: 'psn',
          img: 'playstationlogo_ver2',
          text: '::lg_button_label_log_in',
          backgroundStyle: 'psnloginbutton',
        },
      },
    ],
    [
      [4, '14%w'],
      {
        renderer: 'LoginGuestButton',
        touchHandler: 'LoginGuestButton',
        data: { styleClass: 'guestloginbutton font1', fontEm: 1.5 },
      },
    ],
    [[4, '20%w'], { renderer: 'LoginLanguageButton', touchHandler: 'LoginLanguageButton', data: {} }],
  ),

  'login in one tile': page([
    [4, 7],
    {
      renderer: 'Login',
      touchHandler: 'Login',
      data: {
        logo: 'downloaded/assets/vrkx/logos/en/vrklogo.png',
        background: 'downloaded/assets/vrkx/bg/header_page_login.png',
        fontEm: 1.5,
      },
    },
  ]),

  'naval login': page(note('The language in words'), [
    [4, 0.5],
    {
      renderer: 'LoginLanguageButton',
      touchHandler: 'LoginLanguageButton',
      data: {
        textOnly: true,
        styleClass: 'font5',
        buttonId: 'loginLanguage',
        buttonClass: 'loginLanguage',
        fontEm: 1.5,
      },
    },
  ]),

  choices: page(
    note('Languages: the current one is lit'),
    ...languages.map(
      (languageCode) =>
        [
          [4, 0.5],
          {
            renderer: 'LanguageButton',
            touchHandler: 'LanguageButton',
            data: {
              languageCode,
              showFlag: true,
              styleClass: 'font1 color2',
              litClass: 'selectedImageButton',
              fontEm: 2,
              target: 'maincontent',
              targetLayout: 'choices',
            },
          },
        ] as const,
    ),
    note('Picture sizes'),
    ...['small', 'medium', 'large'].map(
      (imageSize) =>
        [
          [1, 0.5],
          {
            renderer: 'ImageSizeButton',
            touchHandler: 'ImageSizeButton',
            data: {
              imageSize,
              title: imageSize,
              titlePct: 1,
              haslit: true,
              litClass: 'selectedImageButton',
              styleClass: 'border font1',
              target: 'maincontent',
              targetLayout: 'choices',
            },
          },
        ] as const,
    ),
  ),
} satisfies LayoutTable
