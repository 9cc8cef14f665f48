/*
 * Supplies the naval news as plain data: region names and a few articles, each text in six
 * languages. The position in a text decides its language, in the order English, Russian, German,
 * Spanish, French, Polish, so the compiler notices a missing translation but not two that are
 * swapped. The regions are typed by string rather than by their four codes, so a misspelt code
 * still compiles and yields undefined. Some names are the same in several languages: Europe reads
 * alike in English and French, and in German, Spanish and Polish.
 */
import type { Text } from '../languages.ts'
import type { Article } from '../news.ts'

/** They stand before the newest headline: a change of region is to be seen. */
export const regions: Record<string, Text> = {
  us: ['North America', 'Северная Америка', 'Nordamerika', 'Norteamérica', 'Amérique du Nord', 'Ameryka Północna'],
  ru: ['Russia', 'Россия', 'Russland', 'Rusia', 'Russie', 'Rosja'],
  eu: ['Europe', 'Европа', 'Europa', 'Europa', 'Europe', 'Europa'],
  asia: ['Asia', 'Азия', 'Asien', 'Asia', 'Asie', 'Azja'],
}

/**
 * The entries carry no id or date of their own, so position is all that tells the two updates,
 * first and last, apart from outside their texts. The array is readonly to the compiler, and
 * whoever wants to sort or extend it has to copy it first. A fact changed in one language has to
 * change in all six: "half as much again" and the Russian "one and a half times" both turn 100
 * experience into 150. The curly apostrophes in the French texts matter, since a straight one
 * would end the quoted string.
 */
export const seaArticles: readonly Article[] = [
  {
    category: 'update',
    title: [
      'A New Harbour Opens',
      'Открывается новая гавань',
      'Ein neuer Hafen öffnet',
      'Abre un nuevo puerto',
      'Un nouveau port ouvre',
      'Nowy port otwarty',
    ],
    teaser: [
      'Room for forty ships, a lighthouse that works and a view over the whole bay.',
      'Место для сорока кораблей, работающий маяк и вид на всю бухту.',
      'Platz für vierzig Schiffe, ein Leuchtturm, der leuchtet, und der Blick über die ganze Bucht.',
      'Sitio para cuarenta barcos, un faro que funciona y vistas a toda la bahía.',
      'De la place pour quarante navires, un phare qui marche et une vue sur toute la baie.',
      'Miejsce dla czterdziestu okrętów, działająca latarnia i widok na całą zatokę.',
    ],
  },
  {
    category: 'event',
    title: [
      'Weekend of Fair Winds',
      'Выходные попутного ветра',
      'Wochenende mit Rückenwind',
      'Fin de semana con viento a favor',
      'Week-end de bon vent',
      'Weekend pomyślnych wiatrów',
    ],
    teaser: [
      'Every ship earns half as much experience again, from Friday noon until the tide turns on Monday.',
      'Каждый корабль получает в полтора раза больше опыта с полудня пятницы до отлива в понедельник.',
      'Jedes Schiff verdient die Hälfte mehr Erfahrung, von Freitagmittag bis zur Ebbe am Montag.',
      'Cada barco gana la mitad más de experiencia, del viernes a mediodía a la marea del lunes.',
      'Chaque navire gagne moitié plus d’expérience, du vendredi midi à la marée de lundi.',
      'Każdy okręt zdobywa o połowę więcej doświadczenia, od piątku w południe do poniedziałkowego odpływu.',
    ],
  },
  {
    category: 'community',
    title: [
      'Your Ships in a Bottle',
      'Ваши корабли в бутылках',
      'Eure Buddelschiffe',
      'Vuestros barcos en botella',
      'Vos bateaux en bouteille',
      'Wasze statki w butelkach',
    ],
    teaser: [
      'One of them took eleven years. We asked its builder how he got the mast in.',
      'На один ушло одиннадцать лет. Мы спросили мастера, как туда попала мачта.',
      'Eines hat elf Jahre gebraucht. Wir haben gefragt, wie der Mast hineinkam.',
      'Uno llevó once años. Preguntamos a su autor cómo metió el mástil.',
      'L’un d’eux a pris onze ans. Nous avons demandé comment le mât est entré.',
      'Jeden powstawał jedenaście lat. Spytaliśmy, jak maszt dostał się do środka.',
    ],
  },
  {
    category: 'update',
    title: [
      'Calmer Seas for Carriers',
      'Спокойное море для авианосцев',
      'Ruhigere See für Flugzeugträger',
      'Mares más tranquilos para portaaviones',
      'Une mer plus calme pour les porte-avions',
      'Spokojniejsze morze dla lotniskowców',
    ],
    teaser: [
      'Planes now find the deck again in bad weather. Most of them.',
      'Теперь самолёты находят палубу и в плохую погоду. Большинство.',
      'Flugzeuge finden das Deck jetzt auch bei schlechtem Wetter. Die meisten.',
      'Los aviones ya encuentran la cubierta con mal tiempo. Casi todos.',
      'Les avions retrouvent le pont par mauvais temps. La plupart.',
      'Samoloty trafiają teraz na pokład także w złą pogodę. Większość.',
    ],
  },
]
