/*
 * Holds the news and the titles of the video guides as plain data, each text in six languages. An
 * article names its category by key, and the label for that key is looked up in `categories`, so a
 * label is written once however many articles use it. The texts follow one order throughout:
 * English, Russian, German, Spanish, French, Polish. A translation put in the wrong place would
 * still compile, and readers would see the wrong language.
 */
import type { Text } from './languages.ts'

/**
 * Checked with `satisfies` and not annotated as a Record, so that the three keys stay known to the
 * compiler; with the annotation, Article would accept any string as its category. The keys are the
 * identity, not the labels: German repeats the English words for all three, so a label doesn't
 * tell which language it is in. Removing a key breaks the articles that use it at compile time.
 */
export const categories = {
  update: ['Updates', 'Обновления', 'Updates', 'Actualizaciones', 'Mises à jour', 'Aktualizacje'],
  event: ['Events', 'События', 'Events', 'Eventos', 'Événements', 'Wydarzenia'],
  community: ['Community', 'Сообщество', 'Community', 'Comunidad', 'Communauté', 'Społeczność'],
} satisfies Record<string, Text>

/**
 * An article has no id and no date of its own, so its place in the list is all that sets it apart
 * besides its words. Code that needs a stable id or a time has to derive them from the index, and
 * reordering the list would then change them.
 */
export interface Article {
  /**
   * The key, such as `event`, not the label. A misspelt one is a compile error, because the type
   * comes from the object above.
   */
  category: keyof typeof categories
  /**
   * Plain text without markup. Quotation marks and apostrophes inside it have to suit the string
   * around them: the French texts use the curved ’, which doesn't end a string in single quotes.
   */
  title: Text
  /**
   * One or two sentences, noticeably longer than the title. Days are given by name, as in "before
   * Thursday", so the words fit any week and need no update when time passes.
   */
  teaser: Text
}

/**
 * Six articles, two of each category, in the order update, event, community and then the same
 * again. The first three therefore already cover every category, which a short excerpt from the
 * top benefits from; a new article put in front shifts that pattern. `readonly` guards the list
 * against push and reassignment of its elements, but not the fields of an article, and only at
 * compile time. Code that wants to alter an article should copy it first, since this one array is
 * shared by all importers.
 */
export const articles: readonly Article[] = [
  {
    category: 'update',
    title: [
      'New Map: The Old Quarry',
      'Новая карта: Старый карьер',
      'Neue Karte: Der alte Steinbruch',
      'Nuevo mapa: La vieja cantera',
      'Nouvelle carte : la vieille carrière',
      'Nowa mapa: Stary kamieniołom',
    ],
    teaser: [
      'Narrow ramps, long sight lines and one very deep hole: take a first look before Thursday.',
      'Узкие съезды, дальние прострелы и одна очень глубокая яма: взгляните на карту до четверга.',
      'Schmale Rampen, weite Schussfelder und ein sehr tiefes Loch: ein erster Blick vor Donnerstag.',
      'Rampas estrechas, líneas de tiro largas y un hoyo muy profundo: échale un vistazo antes del jueves.',
      'Des rampes étroites, de longues lignes de tir et un trou très profond : un premier regard avant jeudi.',
      'Wąskie rampy, długie linie strzału i jeden bardzo głęboki dół: rzuć okiem przed czwartkiem.',
    ],
  },
  {
    category: 'event',
    title: [
      'Weekend of Double Experience',
      'Выходные с двойным опытом',
      'Wochenende mit doppelter Erfahrung',
      'Fin de semana de doble experiencia',
      'Week-end à expérience doublée',
      'Weekend z podwójnym doświadczeniem',
    ],
    teaser: [
      'From Friday evening to Monday morning, the first victory with each vehicle counts twice.',
      'С вечера пятницы до утра понедельника первая победа на каждой машине считается дважды.',
      'Von Freitagabend bis Montagmorgen zählt der erste Sieg mit jedem Fahrzeug doppelt.',
      'Del viernes por la noche al lunes por la mañana, la primera victoria con cada vehículo vale el doble.',
      'Du vendredi soir au lundi matin, la première victoire avec chaque véhicule compte double.',
      'Od piątkowego wieczoru do poniedziałkowego poranka pierwsze zwycięstwo każdym pojazdem liczy się podwójnie.',
    ],
  },
  {
    category: 'community',
    title: [
      'Your Best Screenshots of the Month',
      'Ваши лучшие снимки месяца',
      'Eure besten Bilder des Monats',
      'Vuestras mejores capturas del mes',
      'Vos plus belles captures du mois',
      'Wasze najlepsze zrzuty ekranu miesiąca',
    ],
    teaser: [
      'Fog over the harbour, a parade of artillery and a tank on a roof: these ten made us stop and look.',
      'Туман над гаванью, парад артиллерии и танк на крыше: эти десять снимков нас остановили.',
      'Nebel über dem Hafen, eine Parade der Artillerie und ein Panzer auf dem Dach: an diesen zehn kamen wir nicht vorbei.',
      'Niebla en el puerto, un desfile de artillería y un tanque en un tejado: estas diez nos hicieron parar.',
      'Du brouillard sur le port, un défilé d’artillerie et un char sur un toit : ces dix images nous ont arrêtés.',
      'Mgła nad portem, parada artylerii i czołg na dachu: przy tych dziesięciu musieliśmy się zatrzymać.',
    ],
  },
  {
    category: 'update',
    title: [
      'Servers Closed on Wednesday Morning',
      'Профилактика серверов в среду утром',
      'Serverwartung am Mittwochmorgen',
      'Mantenimiento el miércoles por la mañana',
      'Maintenance mercredi matin',
      'Przerwa techniczna w środę rano',
    ],
    teaser: [
      'We replace a good part of the machines. Plan for two hours without battles.',
      'Мы меняем немалую часть оборудования. Рассчитывайте на два часа без боёв.',
      'Wir tauschen einen guten Teil der Rechner aus. Rechnet mit zwei Stunden ohne Gefechte.',
      'Cambiamos buena parte de las máquinas. Contad con dos horas sin batallas.',
      'Nous remplaçons une bonne partie des machines. Prévoyez deux heures sans bataille.',
      'Wymieniamy sporą część maszyn. Przygotujcie się na dwie godziny bez bitew.',
    ],
  },
  {
    category: 'event',
    title: [
      'Clan Tournament: Sign-Up Is Open',
      'Турнир кланов: регистрация открыта',
      'Clanturnier: Die Anmeldung läuft',
      'Torneo de clanes: inscripciones abiertas',
      'Tournoi des clans : inscriptions ouvertes',
      'Turniej klanów: zapisy otwarte',
    ],
    teaser: [
      'Seven against seven, best of three. Commanders can enter one team until the end of the month.',
      'Семь на семь, до двух побед. Командующие могут заявить одну команду до конца месяца.',
      'Sieben gegen sieben, zwei Siege entscheiden. Kommandanten können bis Monatsende ein Team melden.',
      'Siete contra siete, al mejor de tres. Los comandantes pueden inscribir un equipo hasta fin de mes.',
      'Sept contre sept, en deux manches gagnantes. Les commandants peuvent inscrire une équipe jusqu’à la fin du mois.',
      'Siedmiu na siedmiu, do dwóch zwycięstw. Dowódcy mogą zgłosić jedną drużynę do końca miesiąca.',
    ],
  },
  {
    category: 'community',
    title: [
      'Ten Questions to the Sound Designer',
      'Десять вопросов звукорежиссёру',
      'Zehn Fragen an die Tongestalterin',
      'Diez preguntas a la diseñadora de sonido',
      'Dix questions à la conceptrice sonore',
      'Dziesięć pytań do projektantki dźwięku',
    ],
    teaser: [
      'How do you record a gearbox that nobody has built? With a tractor, a cellar and patience.',
      'Как записать коробку передач, которую никто не построил? Трактор, подвал и терпение.',
      'Wie nimmt man ein Getriebe auf, das niemand gebaut hat? Mit Traktor, Keller und Geduld.',
      '¿Cómo se graba una caja de cambios que nadie ha construido? Con un tractor, un sótano y paciencia.',
      'Comment enregistrer une boîte de vitesses que personne n’a construite ? Un tracteur, une cave et de la patience.',
      'Jak nagrać skrzynię biegów, której nikt nie zbudował? Traktor, piwnica i cierpliwość.',
    ],
  },
]

/** Title of each video guide by the id of its film. */
export const videos = {
  'first-battle': [
    'Your First Battle',
    'Первый бой',
    'Das erste Gefecht',
    'Tu primera batalla',
    'Votre première bataille',
    'Pierwsza bitwa',
  ],
  'armour-angles': [
    'Armour and Angles',
    'Броня и углы',
    'Panzerung und Winkel',
    'Blindaje y ángulos',
    'Blindage et angles',
    'Pancerz i kąty',
  ],
  'reading-the-map': [
    'Reading the Map',
    'Читаем карту',
    'Die Karte lesen',
    'Leer el mapa',
    'Lire la carte',
    'Jak czytać mapę',
  ],
  scouting: [
    'Scouting Without Shooting',
    'Разведка без стрельбы',
    'Aufklären ohne zu schießen',
    'Explorar sin disparar',
    'Éclairer sans tirer',
    'Zwiad bez strzelania',
  ],
} satisfies Record<string, Text>
