import type { en } from './en.ts'
import { texts as es } from './es.ts'

/** Where Mexico says it otherwise. */
export const texts: typeof en = {
  ...es,
  '::header_videos': 'VIDEOS',
  '::text_there_was_an_error_accessing_the_quelmar_servers_try_again_in_a_few_minutes':
    'No se puede acceder a los servidores de Quelmar. Revisa tu conexión a Internet e inténtalo de nuevo en unos minutos.',
  '::label_release_notes':
    '<helpHeader></helpHeader><ul><li>Características de todos los barcos</li><li>Tu hoja de servicios: batallas aleatorias, cooperativas, por equipos y clasificatorias</li><li>Las últimas noticias</li><li>Todas las habilidades de comandante</li><li>La tienda premium</li><li>Búsqueda de jugadores</li><li>13 idiomas</li></ul>',
  '::header_support': 'SOPORTE',
  '::size_change_data_warning':
    'Las imágenes de alta calidad aumentan mucho el tamaño de las descargas. Si usas datos móviles, puede haber cargos adicionales.',
  '::label_full_support': 'SOPORTE COMPLETO',
  '::label_partial_support': 'SOPORTE PARCIAL',
  '::text_partial_supported':
    'Solo una parte de la aplicación se muestra en el idioma elegido. Las noticias y la tienda premium usan el idioma predeterminado de tu región.',
  '::text_average_score_per_battle': 'Promedio por batalla',
  '::label_avg_damage_caused': 'Daño causado (prom.)',
  '::text_avg_damage': 'Daño promedio',
  '::label_avg_xp': 'EXP promedio',
  '::label_premium_ships': 'Barcos premium',
  '::label_training_cost': 'Costo de entrenamiento',
  '::text_modules_moved': 'La selección de módulos cambió porque unos módulos requieren otros.',
  '::text_average_damage_per_second': 'Daño promedio por segundo',
  '::measurement_horse_power_hp': 'HP',
  '::measurement_hp_t': 'HP/t',
  '::header_premium': 'PREMIUM',
  '::text_processing_message':
    'Mientras se procesa tu pedido, puedes seguir en la tienda o usar el resto de la aplicación. Te avisaremos cuando se complete la compra o si ocurre un error.',
  '::purchase_success_message': 'Compraste',
  '::premium_error_title': 'Ocurrió un error al procesar tu solicitud.',
  '::premium_error_message': 'La operación no se completó y no se cobró nada.',
  '::error': 'Ocurrió un error durante la operación. Inténtalo más tarde.',
  '::error_limit_exceeded': 'Se superó uno de los límites de la cuenta.',
  '::error_yandex_authorization_reject': 'Yandex rechazó la autorización.',
  '::error_yandex_ext_action_required': 'Autoriza los pagos en el sitio de Yandex.',
  '::error_purchasing_general_error': 'No se pudo completar la operación.',
  '::card_ending_in': 'con terminación xx',
  '::yandex_max_rubles': 'Monto máximo que se puede cobrar',
  '::enter_sms_code': 'Ingresa el código que te enviamos por SMS',
  '::enter_sms_todisable':
    'Para desactivar la confirmación por SMS, ingresa por última vez el código que te enviamos al teléfono:',
}
