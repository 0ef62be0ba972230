/*
 * Serves a small fixed set of countries, states and cities, and handles profile changes and
 * logout. The nested `countries` are flattened once, when the module loads, into `states` and
 * `cities`, whose entries keep a reference to their parent. The lookups then search these lists by
 * id, and `names` strips the results down to id and name.
 */
import type { SelfcareProfileService } from '#/api/selfcareProfileApi';
import type { Implementation } from '../service';

/**
 * Ids must be unique within each level, across all parents, because states and cities are searched
 * in one flat list.
 */
const countries = [
  {
    id: 1,
    name: 'Malaysia',
    states: [
      {
        id: 11,
        name: 'Selangor',
        cities: [
          { id: 111, name: 'Petaling Jaya' },
          { id: 112, name: 'Shah Alam' },
        ],
      },
      { id: 12, name: 'Penang', cities: [{ id: 121, name: 'George Town' }] },
    ],
  },
  {
    id: 2,
    name: 'Singapore',
    states: [{ id: 21, name: 'Singapore', cities: [{ id: 211, name: 'Singapore' }] }],
  },
];
/**
 * The default covers a failed lookup: an unknown parent id gives an empty list instead of an
 * error.
 */
const names = (places: { id: number; name: string }[] = []) =>
  places.map(({ id, name }) => ({ id, name }));

const states = countries.flatMap((country) =>
  country.states.map((state) => ({ ...state, country })),
);
/**
 * City 111 thus leads to Petaling Jaya, then to Selangor through `state` and to Malaysia through
 * `state.country`.
 */
const cities = states.flatMap((state) => state.cities.map((city) => ({ ...city, state })));

export const selfcareProfileService: Implementation<SelfcareProfileService> = {
  getCity(_, { id }) {
    const city = cities.find((place) => place.id === id);
    if (!city) return { code: 3018, status: false };
    const { name, state } = city;
    const data = { name, state: { name: state.name }, country: { name: state.country.name } };
    return { code: 3017, status: true, data };
  },

  getCountryInformation(_, { id }) {
    const country = names(countries).find((place) => place.id === id);
    return country ? { code: 3007, status: true, data: country } : { code: 3008, status: false };
  },

  getCountries: () => ({ code: 3005, status: true, data: names(countries) }),

  getStatesByCountry: (_, { id }) => ({
    code: 3013,
    status: true,
    data: names(countries.find((country) => country.id === id)?.states),
  }),

  getCitiesByCountryOrState: (_, { id }) => ({
    code: 3019,
    status: true,
    data: names(states.find((state) => state.id === id)?.cities),
  }),

  // The answers are laid over the user's data in a new object, so a field in the request wins;
  // `user_id` is taken out first.
  updateProfile({ person }, { user_id: _, ...answers }) {
    return {
      code: 18017,
      message: 'Your profile has been updated.',
      data: { ...person.user, ...answers },
    };
  },

  logout(call) {
    call.state.closeSession(call.session);
    return { code: 200 };
  },
};
