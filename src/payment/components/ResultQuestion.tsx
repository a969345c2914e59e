import { ImageTitleDialog } from './ImageTitleDialog';

/** Asks the payer whether the payment has worked. After any answer the platform is asked. */
export const ResultQuestion = ({ onAnswer }: { onAnswer: () => unknown }) => (
  <ImageTitleDialog
    title="支付结果确认"
    detailText="      由于第三方支付系统原因，暂时未能 获取到支付结果，请手动确认支付结果， 稍后系统会自动确认。"
    leftBtnTitle="我已完成支付"
    rightBtnTitle="支付遇到问题"
    onLeftBtnPress={onAnswer}
    onRightBtnPress={onAnswer}
  />
);
