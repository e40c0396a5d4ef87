type Given = { name: string; description: string; type: string; is_pre_selected_station_types?: boolean };

const kind = (system_id: string, order: number, data: Given) => ({
  _id: system_id,
  data: {
    system_id,
    order,
    show_in_create_station: true,
    is_ml_active: true,
    bin_ml_id: system_id,
    is_pre_selected_station_types: false,
    photo_instruction: 'Stand back a little, so that the whole bin is in the picture.',
    photo_guidelines_image: { source: `/pictures/example-${system_id}.png` },
    station_icon: { source: `/pictures/kind-${system_id}.png` },
    station_image: { source: `/pictures/kind-${system_id}.png` },
    ...data,
  },
});

/** What a user can register as a station. */
export const stationKinds = [
  kind('recycling_station', 1, {
    name: 'Recycling station',
    description: 'A place with containers that everybody may use.',
    type: 'public',
  }),
  kind('private_bin', 2, {
    name: 'Bins at home',
    description: 'The bins of your house, for you and your neighbours.',
    type: 'private',
  }),
  kind('public_trash_can', 3, {
    name: 'Trash can',
    description: 'A bin in the street or in a park.',
    type: 'public',
    is_pre_selected_station_types: true,
  }),
];
