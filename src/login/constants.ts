/** Device event with the shop that was chosen in the list, or without one if the list was left. */
export const EVENT_OPERATOR_SELECT = 'event_operator_select';
/** Device event with which a binding hands its login answer to the login page below. */
export const EVENT_OPERATOR_SELECT_BIND_THIRD_LOGIN = 'event_operator_select_bind_third_login';
