/** Carries the relation that was chosen, or nothing when the list was left without a choice. */
export const EVENT_OPERATOR_SELECT = 'event_operator_select';
/** Carries the login answer of a binding to the login screen below. */
export const EVENT_OPERATOR_SELECT_BIND_THIRD_LOGIN = 'event_operator_select_bind_third_login';
