/**
 * The renderers and touch handlers that the screens of both applets name. The export names are the names that layouts
 * use, with the role's ending.
 */
export { FilterHeader_Renderer, FilterSelectionController_TouchHandler } from './filter_selection_renderer.ts'
export { Accordion_Renderer } from './renderers/accordion.ts'
export { Accordion_TouchHandler } from './renderers/accordion_touch.ts'
export { EulaButton_Handler, EulaButton_Renderer, EulaLink_Handler } from './renderers/agreements.ts'
export {
  BackButton_TouchHandler,
  Button_Renderer,
  Button_TouchHandler,
  ClearPAPICache_Handler,
} from './renderers/button.ts'
export { ButtonWithNotification_Renderer } from './renderers/button_with_notification.ts'
export { MultiComponent_TouchHandler, TopBar_TouchHandler } from './renderers/composite_buttons.ts'
export { ContentTitle_Renderer } from './renderers/content_title.ts'
export { DropDownList_Renderer } from './renderers/drop_down_list.ts'
export { DropDownList_Handler } from './renderers/drop_down_list_touch.ts'
export { ExternalLink_TouchHandler, ListdataExternalLink_TouchHandler } from './renderers/external_link.ts'
export { FontPreloader_Renderer } from './renderers/font_preloader.ts'
export { GenericPicker_Renderer } from './renderers/generic_picker.ts'
export { Img_Renderer } from './renderers/image.ts'
export { ImageSizeButton_Renderer, ImageSizeButton_TouchHandler } from './renderers/image_size_button.ts'
export { LanguageButton_Renderer, LanguageButton_TouchHandler } from './renderers/language_button.ts'
export { LineGraph_Renderer } from './renderers/line_graph.ts'
export { LoadingAnim_Renderer } from './renderers/loading.ts'
export { Login_Renderer, Login_TouchHandler } from './renderers/login.ts'
export {
  LoginGuestButton_Renderer,
  LoginGuestButton_TouchHandler,
  LoginLanguageButton_Renderer,
  LoginLanguageButton_TouchHandler,
  Logout_TouchHandler,
  ProviderLoginButton_Renderer,
  ProviderLoginButton_TouchHandler,
} from './renderers/login_buttons.ts'
export { Html_Renderer, HtmlTemplate_Renderer } from './renderers/markup.ts'
export { MultiColumnTileList_Renderer } from './renderers/multi_column_tile_list.ts'
export { ErrorPage_Renderer, NewsPage_Renderer, UpgradeApp_Handler } from './renderers/pages.ts'
export { PopUp_TouchHandler } from './renderers/pop_up.ts'
export { PremiumStatus_Renderer } from './renderers/premium_status.ts'
export { RealmButton_TouchHandler } from './renderers/realm_button.ts'
export { RotatingElement_Renderer } from './renderers/rotating_element.ts'
export { Scroll_TouchHandler } from './renderers/scroll.ts'
export { SimpleComposite_Renderer } from './renderers/simple_composite.ts'
export { TabDataSelector_Handler, TabDataSelector_Renderer } from './renderers/tab_selector.ts'
export { TabDataWheelSelector_Renderer } from './renderers/tab_wheel.ts'
export { Text_Renderer } from './renderers/text.ts'
export { TextBox_Renderer, TextBoxLengthController_TouchHandler } from './renderers/text_box.ts'
export { ContextualTileList_Renderer, TileList_Renderer } from './renderers/tile_list.ts'
export { createTitleWithIconsDiv, ListButton_Renderer } from './renderers/title_row.ts'
export { EmbeddedVideo_Renderer, EmbeddedVideo_TouchHandler } from './renderers/video.ts'
