export { createIconButton } from './controls/icon_button.ts'
export {
  applyStyleToElement,
  type ControlStyle,
  CreateControl,
  DestroyControl,
  HideControlMask,
  InitControls,
  largestPanel,
  SetIgnoreControlMaskTouch,
  ShowControl,
  ShowControlMask,
} from './controls/mask.ts'
export { CloseMessageBox, ShowMessageBox } from './controls/message_box.ts'
export {
  ClosePopup,
  type PopupAnswers,
  type PopupData,
  type PopupParams,
  type PopupState,
  ShowPopup,
  topOwner,
} from './controls/popup.ts'
