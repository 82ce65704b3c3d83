/** The names in product titles, such as "Camden" in "Camden Overcoat". Each is used only once per shape. */
export const modelNames =
  `Alder Amber Anson Arbor Aster Auden Avon Basil Beck Birch Bramble Briar Calder Calla Camden Cardiff Carrow Cedar
  Clover Coast Corin Cove Crane Dale Darrow Delta Dorset Dune Eddy Elm Ember Esker Fable Fallow Farrow Fenn Fern Field
  Finch Fjord Flint Foley Frost Galen Garrick Gable Glen Grove Halden Harbor Harlan Haven Hazel Heath Heron Hollis
  Indra Inlet Iris Isla Jarrow Jasper Juniper Kelp Kestrel Kiln Kite Lagan Larch Lark Laurel Ledge Linden Loam Lowell
  Lumen Lyric Maple Marlow Marsh Meadow Merrow Mesa Mila Moor Moss Nettle Noor Norden Oakley Ochre Orla Osier Otter
  Pebble Pella Perrin Pike Plover Poppy Quarry Quill Raven Reed Ridge Rill Ripley Rowan Rue Sable Sedge Selby Shoal
  Sienna Sloe Solace Sorrel Spruce Stellan Stratus Sumac Swale Tarn Teasel Tern Thistle Thorne Tilda Torrey Umber Vale
  Vesper Violet Wadden Walden Weaver Wend Willow Winslow Wren Wyeth Yarrow Yonder Zephyr`.split(/\s+/);
