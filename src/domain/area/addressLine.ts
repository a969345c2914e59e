type Named = { [Name in 'province' | 'city' | 'region' | 'street']?: string | null };

export const areaText = ({ province, city, region, street }: Named, between = ''): string =>
  [province, city, region, street].filter(Boolean).join(between);

/** An address as one line. Delivery addresses have a `detail` after the area, shops an `address`. */
export const addressLine = ({
  detail,
  address,
  ...area
}: Named & { detail?: string | null; address?: string | null }): string =>
  areaText(area) + (detail ?? address ?? '');
