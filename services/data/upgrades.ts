/*
 * Holds two tables of things that can be bought for a vehicle, one of supplies that are spent and
 * one of parts that stay. Every entry goes through the same small helper, which turns a compact
 * row of prices and texts into a record. The tables are filled once, when the module loads, and
 * nothing here draws random numbers or depends on a vehicle. What an entry does is told only in
 * its description; no figure here can be used to calculate an effect.
 */
import type { Text } from './languages.ts'

/**
 * Both tables use this shape, and a record carries neither its key nor the table it came from.
 * Code that merges or passes on entries must keep the key beside the record if it needs to
 * identify it later. The fields aren't readonly, and lookups hand out the stored object itself, so
 * changing a record, for instance to apply a discount, changes it for every other reader too; copy
 * it first.
 */
export interface Upgrade {
  /**
   * The translations stand in a fixed order: English, Russian, German, Spanish, French, Polish.
   * For the fire extinguisher, 'Feuerlöscher' is therefore third. A new entry has to keep that
   * order, or readers of one language get the words of another.
   */
  name: Text
  /**
   * Follows the same language order as the name. Some effects are given as amounts in words, such
   * as the tenth by which the rammer speeds up loading, so changing one means changing all six
   * sentences.
   */
  description: Text
  /**
   * A 0 here doesn't by itself mean that the thing is free: the large first aid kit costs 0
   * credits but 50 gold. Only when both prices are 0, as with the packed lunch, does it cost
   * nothing.
   */
  price_credit: number
  /**
   * Zero for all of the equipment and most consumables. The large repair kit has both prices set,
   * 20000 credits and 50 gold, so code that shows or charges a price can't assume that just one of
   * the two is above zero.
   */
  price_gold: number
}

/**
 * Arguments go by position: credits before gold, name before description. The compiler can't
 * notice a swap within either pair, as both members have the same type; upgrade(0, 3000, …) would
 * turn a repair kit for 3000 credits into one for 3000 gold. Values are stored as they come,
 * without a check for negative prices. The helper has to stay above the two tables, because they
 * call it while the module loads and a const can't be used before its own line has run.
 */
const upgrade = (price_credit: number, price_gold: number, name: Text, description: Text): Upgrade => ({
  name,
  description,
  price_credit,
  price_gold,
})

/** Used up in a battle. */
export const consumables: Record<string, Upgrade> = {
  smallRepairKit: upgrade(
    3000,
    0,
    [
      'Small Repair Kit',
      'Малый ремкомплект',
      'Kleiner Reparaturkasten',
      'Equipo de reparación pequeño',
      'Petit kit de réparation',
      'Mały zestaw naprawczy',
    ],
    [
      'Repairs one damaged module.',
      'Чинит один повреждённый модуль.',
      'Repariert ein beschädigtes Modul.',
      'Repara un módulo dañado.',
      'Répare un module endommagé.',
      'Naprawia jeden uszkodzony moduł.',
    ],
  ),
  largeRepairKit: upgrade(
    20000,
    50,
    [
      'Large Repair Kit',
      'Большой ремкомплект',
      'Großer Reparaturkasten',
      'Equipo de reparación grande',
      'Grand kit de réparation',
      'Duży zestaw naprawczy',
    ],
    [
      'Repairs all damaged modules at once.',
      'Чинит сразу все повреждённые модули.',
      'Repariert alle beschädigten Module auf einmal.',
      'Repara todos los módulos dañados a la vez.',
      'Répare d’un coup tous les modules endommagés.',
      'Naprawia naraz wszystkie uszkodzone moduły.',
    ],
  ),
  smallFirstAidKit: upgrade(
    3000,
    0,
    [
      'Small First Aid Kit',
      'Малая аптечка',
      'Kleiner Verbandskasten',
      'Botiquín pequeño',
      'Petite trousse de secours',
      'Mała apteczka',
    ],
    [
      'Puts one injured crew member back on his feet.',
      'Ставит на ноги одного раненого члена экипажа.',
      'Bringt ein verletztes Besatzungsmitglied wieder auf die Beine.',
      'Recupera a un miembro herido de la tripulación.',
      'Remet sur pied un membre d’équipage blessé.',
      'Stawia na nogi jednego rannego członka załogi.',
    ],
  ),
  largeFirstAidKit: upgrade(
    0,
    50,
    [
      'Large First Aid Kit',
      'Большая аптечка',
      'Großer Verbandskasten',
      'Botiquín grande',
      'Grande trousse de secours',
      'Duża apteczka',
    ],
    [
      'Puts the whole crew back on its feet.',
      'Ставит на ноги весь экипаж.',
      'Bringt die ganze Besatzung wieder auf die Beine.',
      'Recupera a toda la tripulación.',
      'Remet sur pied tout l’équipage.',
      'Stawia na nogi całą załogę.',
    ],
  ),
  fireExtinguisher: upgrade(
    3000,
    0,
    ['Fire Extinguisher', 'Огнетушитель', 'Feuerlöscher', 'Extintor', 'Extincteur', 'Gaśnica'],
    [
      'Puts out a fire on board.',
      'Тушит пожар на борту.',
      'Löscht einen Brand an Bord.',
      'Apaga un incendio a bordo.',
      'Éteint un incendie à bord.',
      'Gasi pożar na pokładzie.',
    ],
  ),
  packedLunch: upgrade(
    0,
    0,
    ['Packed Lunch', 'Сухой паёк', 'Verpflegungspaket', 'Ración de campaña', 'Panier-repas', 'Suchy prowiant'],
    [
      'The crew works better on a full stomach.',
      'Сытый экипаж работает лучше.',
      'Mit vollem Magen arbeitet die Besatzung besser.',
      'La tripulación trabaja mejor con el estómago lleno.',
      'L’équipage travaille mieux le ventre plein.',
      'Najedzona załoga pracuje lepiej.',
    ],
  ),
}

/** Mounted for good. */
export const equipment: Record<string, Upgrade> = {
  rammer: upgrade(
    500000,
    0,
    ['Gun Rammer', 'Досылатель', 'Ansetzer', 'Atacador', 'Refouloir', 'Dosyłacz'],
    [
      'Loads the gun a tenth faster.',
      'Ускоряет заряжание орудия на десятую часть.',
      'Lädt das Geschütz um ein Zehntel schneller.',
      'Carga el cañón una décima parte más rápido.',
      'Charge le canon un dixième plus vite.',
      'Ładuje działo o jedną dziesiątą szybciej.',
    ],
  ),
  stabilizer: upgrade(
    500000,
    0,
    [
      'Gun Stabilizer',
      'Стабилизатор орудия',
      'Geschützstabilisator',
      'Estabilizador del cañón',
      'Stabilisateur de canon',
      'Stabilizator działa',
    ],
    [
      'Keeps the gun on its target while driving.',
      'Удерживает орудие на цели во время движения.',
      'Hält das Geschütz während der Fahrt auf dem Ziel.',
      'Mantiene el cañón en el blanco durante la marcha.',
      'Garde le canon sur sa cible en roulant.',
      'Utrzymuje działo na celu podczas jazdy.',
    ],
  ),
  ventilation: upgrade(
    600000,
    0,
    ['Ventilation', 'Вентиляция', 'Lüftung', 'Ventilación', 'Ventilation', 'Wentylacja'],
    [
      'Fresh air makes the whole crew a little better.',
      'Свежий воздух делает весь экипаж немного лучше.',
      'Frische Luft macht die ganze Besatzung etwas besser.',
      'El aire fresco mejora un poco a toda la tripulación.',
      'L’air frais rend tout l’équipage un peu meilleur.',
      'Świeże powietrze nieco poprawia pracę całej załogi.',
    ],
  ),
  opticalSight: upgrade(
    500000,
    0,
    [
      'Coated Optics',
      'Просветлённая оптика',
      'Vergütete Optik',
      'Óptica tratada',
      'Optique traitée',
      'Powlekana optyka',
    ],
    [
      'Sees a tenth farther.',
      'Увеличивает обзор на десятую часть.',
      'Sieht um ein Zehntel weiter.',
      'Ve una décima parte más lejos.',
      'Voit un dixième plus loin.',
      'Widzi o jedną dziesiątą dalej.',
    ],
  ),
  camouflageNet: upgrade(
    100000,
    0,
    ['Camouflage Net', 'Маскировочная сеть', 'Tarnnetz', 'Red de camuflaje', 'Filet de camouflage', 'Siatka maskująca'],
    [
      'Hides a vehicle that has stood still for three seconds.',
      'Скрывает машину, простоявшую три секунды.',
      'Verbirgt ein Fahrzeug, das drei Sekunden stillsteht.',
      'Oculta un vehículo que lleva tres segundos parado.',
      'Cache un véhicule immobile depuis trois secondes.',
      'Ukrywa pojazd, który stoi od trzech sekund.',
    ],
  ),
  spallLiner: upgrade(
    250000,
    0,
    [
      'Spall Liner',
      'Противоосколочный подбой',
      'Splitterschutz',
      'Revestimiento antiesquirlas',
      'Revêtement anti-éclats',
      'Wykładzina przeciwodłamkowa',
    ],
    [
      'Protects the crew from splinters.',
      'Защищает экипаж от осколков.',
      'Schützt die Besatzung vor Splittern.',
      'Protege a la tripulación de las esquirlas.',
      'Protège l’équipage des éclats.',
      'Chroni załogę przed odłamkami.',
    ],
  ),
  suspension: upgrade(
    250000,
    0,
    [
      'Reinforced Springs',
      'Усиленные пружины',
      'Verstärkte Federn',
      'Muelles reforzados',
      'Ressorts renforcés',
      'Wzmocnione sprężyny',
    ],
    [
      'Carries more and breaks less often.',
      'Несёт больше, ломается реже.',
      'Trägt mehr und bricht seltener.',
      'Soporta más y se rompe menos.',
      'Porte davantage et casse moins souvent.',
      'Udźwignie więcej i rzadziej się psuje.',
    ],
  ),
  toolbox: upgrade(
    500000,
    0,
    [
      'Toolbox',
      'Ящик с инструментами',
      'Werkzeugkiste',
      'Caja de herramientas',
      'Boîte à outils',
      'Skrzynka narzędziowa',
    ],
    [
      'Repairs go a quarter faster. From the handbook:',
      'Ремонт идёт на четверть быстрее. Из руководства:',
      'Reparaturen gehen um ein Viertel schneller. Aus dem Handbuch:',
      'Las reparaciones van un cuarto más rápido. Del manual:',
      'Les réparations vont un quart plus vite. Extrait du manuel :',
      'Naprawy idą o jedną czwartą szybciej. Z podręcznika:',
    ],
  ),
}
