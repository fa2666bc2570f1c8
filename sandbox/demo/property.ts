/*
 * Makes up the building projects, sales teams, team members and lead sources of the real estate
 * demo, and translates an application's ids back into names. Projects and people are derived from
 * the cities and managers of other demo modules, so the ids agree across them. `described`
 * converts each id with Number, so ids sent as text match too, and an id that isn't found gives
 * undefined.
 */
import type { Values } from '../../src/core/base/values';
import { cities } from './places';
import { managers } from './staff';

const builders = ['Narmada Builders', 'Konkan Homes'];

/**
 * The keys are the category ids of Residential and Commercial in the product list. They also enter
 * the project ids: in a city with id 3, the second residential project is 300 + 41 + 10 = 351.
 */
const namesOf: Record<string, string[] | undefined> = {
  41: ['Green Meadows Phase 2', 'Sahyadri Heights', 'Palm Residency'],
  42: ['Trade Square', 'Marine Court'],
};

/** What is built in each city, by the type of property. */
export const projects = cities.flatMap(city =>
  Object.entries(namesOf).flatMap(([type, names = []]) =>
    names.map((projectName, at) => ({
      id: city.id * 100 + Number(type) + at * 10,
      projectName,
      builderName: builders[at % 2],
      type: Number(type),
      city,
    })),
  ),
);

/** Each project has these teams; one is closed. */
export const teams = [
  { teamId: 1, teamName: 'Site Sales', status: true },
  { teamId: 2, teamName: 'Channel Partners', status: true },
  { teamId: 3, teamName: 'Launch Desk', status: false },
];

const people = managers.map(({ id, value }) => {
  // The first two words count; a name of one word gets an empty last name.
  const [first_name = '', last_name = ''] = value.split(' ');
  return { id, first_name, last_name };
});

/**
 * Splits the managers by odd and even: team 2 gets those at positions 0 and 2, teams 1 and 3 those
 * at 1 and 3. An id that isn't a number matches nobody.
 */
export const members = (teamId: unknown) => people.filter((_, at) => at % 2 === Number(teamId) % 2);

export const sources = ['Website', 'Reference', 'Walk-in', 'Campaign'].map((description, at) => ({
  id: at + 1,
  description,
}));

/** What an application's ids stand for. */
export function described({ cityId, propertyId, teamId, leadOwnerId }: Values): Values {
  const project = projects.find(({ id }) => id === Number(propertyId));
  return {
    cityDescription: cities.find(({ id }) => id === Number(cityId))?.name,
    propertyDescription: project?.projectName,
    buildername: project?.builderName,
    teamName: teams.find(team => team.teamId === Number(teamId))?.teamName,
    leadOwner: managers.find(({ id }) => id === Number(leadOwnerId))?.value,
  };
}
