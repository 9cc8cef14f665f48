import type { Text } from './languages.ts'
import type { VehicleType } from './vehicles.ts'

/** What the encyclopedia writes about the vehicles of each class. */
export const vehicleDescriptions: Record<VehicleType, Text> = {
  lightTank: [
    'Built to see without being seen. It finds the enemy for the others and is gone before the first shell comes down.',
    'Создан, чтобы видеть и оставаться незамеченным. Находит врага для остальных и исчезает раньше, чем упадёт первый снаряд.',
    'Gebaut, um zu sehen und nicht gesehen zu werden. Er findet den Gegner für die anderen und ist fort, ehe die erste Granate einschlägt.',
    'Hecho para ver sin ser visto. Encuentra al enemigo para los demás y desaparece antes de que caiga el primer proyectil.',
    'Fait pour voir sans être vu. Il trouve l’ennemi pour les autres et disparaît avant que ne tombe le premier obus.',
    'Zbudowany, by widzieć i nie być widzianym. Znajduje wroga dla innych i znika, zanim spadnie pierwszy pocisk.',
  ],
  mediumTank: [
    'A little of everything, and fast enough to bring it where it is needed. Crews liked its roomy turret, and mechanics its engine, which came out in one piece.',
    'Всего понемногу и достаточно быстрый, чтобы успеть туда, где он нужен. Экипажи ценили просторную башню, а механики двигатель, который вынимался целиком.',
    'Von allem etwas und schnell genug, um dort zu sein, wo er gebraucht wird. Die Besatzungen schätzten den geräumigen Turm, die Mechaniker den Motor, der sich im Ganzen ausbauen ließ.',
    'Un poco de todo, y lo bastante rápido para llegar a donde hace falta. A las tripulaciones les gustaba su amplia torre, y a los mecánicos su motor, que salía de una pieza.',
    'Un peu de tout, et assez rapide pour être là où on l’attend. Les équipages aimaient sa tourelle spacieuse, et les mécaniciens son moteur, qui sortait d’un seul bloc.',
    'Wszystkiego po trochu i dość szybki, by zdążyć tam, gdzie jest potrzebny. Załogi lubiły przestronną wieżę, a mechanicy silnik, który dawał się wyjąć w całości.',
  ],
  heavyTank: [
    'Slow to arrive and hard to send away. Its front plate was made for a fortress that was never built.',
    'Долго едет, но прогнать его трудно. Лобовая плита предназначалась для крепости, которую так и не построили.',
    'Er kommt spät und geht ungern. Seine Frontplatte war für eine Festung bestimmt, die nie gebaut wurde.',
    'Tarda en llegar y cuesta echarlo. Su plancha frontal se hizo para una fortaleza que nunca se construyó.',
    'Lent à venir et difficile à chasser. Sa plaque avant était destinée à une forteresse qui ne fut jamais bâtie.',
    'Przybywa powoli i trudno go przegonić. Jego przedni pancerz powstał dla twierdzy, której nigdy nie zbudowano.',
  ],
  'AT-SPG': [
    'A gun that needed a vehicle, and got a low one. It waits behind a hedge and fires first.',
    'Пушка, которой понадобилась машина, и ей дали низкую. Ждёт за изгородью и стреляет первой.',
    'Eine Kanone, die ein Fahrzeug brauchte und ein niedriges bekam. Er wartet hinter einer Hecke und schießt zuerst.',
    'Un cañón que necesitaba un vehículo, y le tocó uno bajo. Espera tras un seto y dispara primero.',
    'Un canon qui avait besoin d’un véhicule, et en reçut un bas. Il attend derrière une haie et tire le premier.',
    'Działo, które potrzebowało pojazdu i dostało niski. Czeka za żywopłotem i strzela pierwsze.',
  ],
  SPG: [
    'It rarely sees what it hits. Two lorries with shells drove behind each of them.',
    'Редко видит, во что попадает. За каждой из них ехали два грузовика со снарядами.',
    'Sie sieht selten, was sie trifft. Hinter jeder fuhren zwei Lastwagen mit Granaten.',
    'Rara vez ve lo que alcanza. Detrás de cada una iban dos camiones con proyectiles.',
    'Elle voit rarement ce qu’elle touche. Derrière chacune roulaient deux camions d’obus.',
    'Rzadko widzi, w co trafia. Za każdą jechały dwie ciężarówki z pociskami.',
  ],
}
