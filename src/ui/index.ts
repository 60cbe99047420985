export { displayStatusOf, STATUS } from './theme/attendanceStatus';
export { radius, space, TOUCH_TARGET, touchSlop } from './theme/metrics';
export { T, TONE_COLORS, withAlpha, type Tone } from './theme/palette';
export { theme } from './theme/themeConfig';
export { tierColor } from './theme/tierColor';
export { fonts } from './theme/typography';

export { Button, type ButtonProps, type ButtonVariant } from './primitives/Button';
export { Card } from './primitives/Card';
export { Chip } from './primitives/Chip';
export { Dot } from './primitives/Dot';
export { Eyebrow } from './primitives/Eyebrow';
export { FieldLock } from './primitives/FieldLock';
export { Icon, type IconName } from './primitives/Icon';
export { IconButton } from './primitives/IconButton';
export { Column, Divider, Row, rowDivider, Spacer } from './primitives/layout';
export { DangerButton, PrimaryButton, SecondaryButton } from './primitives/roundedButtons';
export { useFlexStyle, useReflows } from './primitives/reflow';
export { SafeSpinner } from './primitives/SafeSpinner';
export { Section, SectionTitle } from './primitives/Section';
export { StatusPill } from './primitives/StatusPill';
export { Tappable } from './primitives/Tappable';
export { Text, type TextProps } from './primitives/Text';
export { TextLink } from './primitives/TextLink';
export {
  FIXED_ROOM_SCALE,
  FixedRoom,
  scaledType,
  TextScaleProvider,
  useHeldScale,
  useTextScale,
} from './primitives/textScale';

export { ErrorLine } from './forms/ErrorLine';
export { Field, SheetField } from './forms/Field';
export { FormSection } from './forms/FormSection';
export { Input, type InputProps, type InputRef } from './forms/Input';
export { SegmentedControl } from './forms/SegmentedControl';
export { SelectField, type SelectFieldProps } from './forms/SelectField';
export { ToggleRow } from './forms/ToggleRow';
export { UntilFilled } from './forms/UntilFilled';
export { useFreshRecord, type RecordSource } from './forms/useFreshRecord';
export { useFormState } from './forms/useFormState';

export { Avatar, PlayerAvatar } from './display/Avatar';
/** @public */
export { ChevR, EditGlyph, PersonGlyph, PinGlyph, PlusGlyph, XGlyph } from './display/glyphs';
export { IconBox } from './display/IconBox';
export { IconText } from './display/IconText';
export { KPI } from './display/KPI';
export { NavRow } from './display/NavRow';
export { ProgressBar } from './display/ProgressBar';

export { OverlayPortal } from './sheets/OverlayPortal';
export { isModalShown, ScreenModal } from './sheets/ScreenModal';
export { Sheet } from './sheets/Sheet';

export { alertError, crossAlert, crossConfirm } from './dialogs/alerts';
/** @public */
export { confirmaAccioDelicada } from './dialogs/alerts';
export {
  dismissAppDialogs,
  useAppDialogStore,
  type AppDialogButton,
} from './dialogs/appDialog.store';
export { AppDialogHost } from './dialogs/AppDialogHost';

export { currentBackAction, useBackAction } from './screen/backAction';
export { BackIcon } from './screen/BackIcon';
export { BusyVeil } from './screen/BusyVeil';
export { KeyboardSafeView } from './screen/KeyboardSafeView';
export { Screen, type ScreenProps, type ScreenScrollRef } from './screen/Screen';
export { ScreenHeader } from './screen/ScreenHeader';
export { CardList } from './screen/CardList';
export { GroupedList } from './screen/GroupedList';
export { ScreenList } from './screen/ScreenList';
export { EmptyState, LoadFailedState, LoadingState } from './screen/states';

export { DocumentView } from './documents/DocumentView';
export { FullScreenViewer } from './documents/FullScreenViewer';
export { downloadAndSave, downloadExport } from './files/downloads';
export { pickDocuments, pickImages } from './files/pickFiles';
export { isWebAddress, openWebAddress } from './files/webAddress';
export { AuthImage } from './pictures/AuthImage';
export {
  clearAuthImageCache,
  configureAuthImage,
  invalidateAuthImage,
} from './pictures/authImageSource';
export { ProveidorIdFitxa, usePlayerIdDeLaFitxa } from './playerFile/ProveidorIdFitxa';

export { Badge } from './composites/Badge';
export { ChipChoice, ChipMultiChoice, type ChipOption } from './composites/ChipChoice';
export { ChoiceMark, ChoiceRow } from './composites/ChoiceRow';
export { LinkMenu, type MenuLink } from './composites/LinkMenu';
export { ListCard } from './composites/ListCard';
export { ListRow } from './composites/ListRow';
export { Notice } from './composites/Notice';
export { StepHeading } from './composites/StepHeading';
export type { Tint } from './composites/tints';
export { ValueRow } from './composites/ValueRow';

export { CrossPlatformSelect, type SelectOption } from './pickers/CrossPlatformSelect';
export { DatePicker } from './pickers/DatePicker';
export { SwitchSegur } from './pickers/SwitchSegur';

export { Pager } from './lists/Pager';
export { SearchablePaginatedList } from './lists/SearchablePaginatedList';
export { SearchField } from './lists/SearchField';
export { useDebouncedValue } from './lists/useDebouncedValue';
export { useSearchablePaginatedQuery } from './lists/useSearchablePaginatedQuery';

export { DELETE_QUESTION } from './crud/deleteQuestion';
export { CrudRow } from './crud/CrudRow';
export { CrudListScreen, CrudScreen } from './crud/CrudScreen';
export { CrudSheet } from './crud/CrudSheet';
export { TypedNameSheet } from './crud/TypedNameSheet';
export { useAdminCrud, type AdminCrudOptions } from './crud/useAdminCrud';

export { useSheetForm, type SheetForm } from './crud/useSheetForm';

export { invalidateKeys, predatesLastWrite, reloadKeys } from './mutations/invalidateKeys';
export { useBusyRows, useSendingRows } from './mutations/useBusyRows';
export type { AlertingMutationOptions, ErrorAlert } from './mutations/writeOptions';
export { useAlertingMutation } from './mutations/useAlertingMutation';
export { useOpening } from './mutations/useOpening';

export type { CalendarDot } from './calendar/calendarMarks';
export { MonthCalendar } from './calendar/MonthCalendar';
export { WeekStrip } from './calendar/WeekStrip';

export { ClubBadge } from './club/ClubBadge';
export { CoinMovementRow, isEditableOrigin } from './coins/CoinMovementRow';
export { STANDINGS_COLUMNS } from './league/standingsColumns';
export { useInsets } from './screen/insets';
export { EmptyCard } from './composites/EmptyCard';
export { WideStandingsTable } from './league/WideStandingsTable';
