/*
 * Draws up to two tags from three optional fields of an order. isFactoryvalet is asked first, so
 * an order that has a valetId too shows 厂家代下单 and not 代下单.
 */
import { Tag } from '@/components/text/Tag';
import type { SalesmanOrderRow } from '../api';

type Props = {
  order: Partial<Pick<SalesmanOrderRow, 'isFactoryvalet' | 'valetId' | 'paymentMethod'>>;
};

/** Tags that tell who ordered for the shop, and that it pays on delivery. */
export const OrderTags = ({ order: { isFactoryvalet, valetId, paymentMethod } }: Props) => (
  <>
    {isFactoryvalet ? (
      <Tag text="厂家代下单" styles={{ containerStyle: [box, blue], textStyle: blueText }} />
    ) : valetId ? (
      <Tag text="代下单" styles={{ containerStyle: box }} />
    ) : null}
    {paymentMethod === 1 ? <Tag text="货到付款" styles={{ containerStyle: box }} /> : null}
  </>
);

/**
 * These constants may stand below the component, as it reads them only when it renders.
 */
const box = { paddingHorizontal: 3, paddingVertical: 1 };
const blue = { borderColor: '#3173E8' };
const blueText = { color: '#3173E8' };
