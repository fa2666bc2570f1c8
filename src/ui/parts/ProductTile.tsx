/*
 * Two buttons that show a picture and a translated name, one for a product and one for a category.
 * Both pass the remaining button props, such as a click handler, on to the element.
 */
import type { ComponentProps } from 'react';
import type { CategoryRow, ProductRow } from '../../core/records/products';
import { cardGradient } from '../../core/tables/colours';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import './ProductTile.css';

interface ProductTileProps extends ComponentProps<'button'> {
  product: ProductRow;
  /** The tile's place in the list, which gives it its colour. */
  place: number;
}

/**
 * `className` and `style` come after the spread, so a caller's own values for them have no effect.
 */
export function ProductTile({ product: { name, icon, category }, place, ...button }: ProductTileProps) {
  const t = useT();
  return (
    <button type="button" {...button} className="product-tile" style={{ backgroundImage: cardGradient(place) }}>
      <img src={icon} alt="" width={40} height={40} />
      <b>{t(name)}</b>
      {Boolean(category?.length) && (
        <small>
          {category?.length} {t('Categories')}
        </small>
      )}
    </button>
  );
}

interface CategoryTileProps extends ComponentProps<'button'> {
  category: CategoryRow;
}

/**
 * `children` is taken out of the rest so that it can stand after the name. The name is trimmed
 * before the lookup, since stray spaces would make it another key.
 */
export function CategoryTile({ category: { name, icon }, children, ...button }: CategoryTileProps) {
  const t = useT();
  return (
    <button type="button" {...button} className="category-tile">
      <img src={icon} alt="" width={28} height={28} />
      <span className="grow">{t(textOf(name).trim())}</span>
      {children}
    </button>
  );
}
