type Named = { [Name in 'province' | 'city' | 'region' | 'street']?: string | null };

export const areaText = ({ province, city, region, street }: Named, between = ''): string =>
  [province, city, region, street].filter(Boolean).join(between);

/** An address as one line. What follows its area is the `detail` of a delivery, the `address` of a shop. */
export const addressLine = ({
  detail,
  address,
  ...area
}: Named & { detail?: string | null; address?: string | null }): string =>
  areaText(area) + (detail ?? address ?? '');
