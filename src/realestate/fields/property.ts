/*
 * Defines the fields that tie a lead to a city, a property, a team and an owner, and the lookups
 * behind them. They form a chain: each field appears once the one before it is chosen, and its
 * options are asked for by that choice. The same fields serve the editor's form and the bulk
 * actions on the list. Categories and purposes are both read out of one reply about the products.
 */
import type { Values } from '../../core/base/values';
import { optionsOf } from '../../core/form/blocks/choice';
import type { Field } from '../../core/form/field';
import { required } from '../../core/form/rules';
import { askQuietly } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import type { Id } from '../../core/records/common';
import {
  getProjects,
  getProjectTeams,
  getPropertyCities,
  getRealEstateProducts,
  getTeamMembers,
} from '../../core/requests/modules/lookups';
import { fullName, textOf } from '../../core/text/words';

const cities = optionsOf(getPropertyCities, {}, 'id', 'name');

/** One screen knows the city by its name. */
const projects = optionsOf(
  getProjects,
  ({ propertyTypeId, ...city }) => ({ data: { ...city, projectName: '', projectType: propertyTypeId } }),
  'id',
  ({ projectName, builderName }) => `${textOf(projectName)} - ${textOf(builderName)}`,
);

/**
 * Only a team whose status is true gets a name here; the comparison as text accepts both true and
 * 'true'.
 */
const teams = optionsOf(
  getProjectTeams,
  ({ propertyId }) => ({ data: { id: propertyId } }),
  'teamId',
  ({ status, teamName }) => (String(status) === 'true' ? teamName : undefined),
);

/**
 * The owner is picked from the members of the chosen team, so the request needs its teamId.
 */
const members = optionsOf(getTeamMembers, ({ teamId }) => ({ data: { teamId } }), 'id', fullName);

/**
 * The whole chain is listed, the field itself included, as every link depends on the one before
 * it.
 */
const together = ['cityId', 'propertyId', 'teamId', 'leadOwnerId'];

/** Servers write 0 for none. What was typed comes back together: the city of one property is none for another. */
const choice = (name: string): Pick<Field, 'name' | 'start' | 'goesWith'> => ({
  name,
  // Turns 0 into undefined, so that it counts as nothing chosen. A record with cityId 0 starts
  // without a city, which trips the required rule and keeps the property field hidden.
  start: record => record[name] || undefined,
  goesWith: together,
});

export const cityField: Field = {
  ...choice('cityId'),
  kind: 'picker',
  label: 'Property City *',
  searchHint: 'Property City *',
  options: cities,
  rules: [required('Property City is required')],
};

export const projectField: Field = {
  ...choice('propertyId'),
  kind: 'picker',
  label: 'Property Name',
  searchHint: 'Property Name',
  options: projects,
  optionsBy: ['cityId', 'propertyTypeId'],
  // The request for projects goes by the city, so there is nothing to offer before one is chosen.
  when: ({ cityId }) => Boolean(cityId),
};

export const teamField: Field = {
  ...choice('teamId'),
  kind: 'chips',
  label: 'Team',
  options: teams,
  optionsBy: ['propertyId'],
  when: ({ propertyId }) => Boolean(propertyId),
};

export const ownerField: Field = {
  ...choice('leadOwnerId'),
  kind: 'picker',
  label: 'Lead Owner',
  searchHint: 'Search Lead Owner by “Name”',
  people: 'Lead Owner',
  options: members,
  optionsBy: ['teamId'],
  when: ({ teamId }) => Boolean(teamId),
};

/** What other fields go by, and no server takes from here. */
export const known = (name: string): Field => ({ name, kind: 'hidden', label: '', send: () => undefined });

/**
 * Ids may come as numbers in one place and as text in another: 3 and '3' are the same here.
 */
const same = (id: Id, wanted: unknown) => String(id) === String(wanted);

/**
 * Gives undefined when there is no reply, and an empty list when the reply doesn't have the
 * product.
 */
const categoriesOf = async (productId: unknown) => {
  const reply = await askQuietly(getRealEstateProducts);
  return reply && rowsIn(rowsIn(reply.product_list).find(({ id }) => same(id, productId))?.category);
};

/** The categories that a product of the firm comes in. */
export const categories = async ({ productId }: Values) =>
  (await categoriesOf(productId))?.map(({ cat_id, name }) => ({ id: cat_id, value: textOf(name) }));

/**
 * Gives the purposes of one category of a product. No reply stays undefined, while a category that
 * isn't found, or has no purposes, gives an empty list; callers can tell the two apart.
 */
export const purposesOf = async (productId: unknown, categoryId: unknown) => {
  const found = await categoriesOf(productId);
  const category = found?.find(({ cat_id }) => same(cat_id, categoryId));
  return found && rowsIn(category?.purpose).map(({ purpose_id, name }) => ({ id: purpose_id, value: textOf(name) }));
};
