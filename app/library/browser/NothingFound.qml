import Tessellane.Components

// Stands where a search or a filter leaves nothing.
PictureMessage {
    picture: "sidebar_cat"
    pictureSize: 138
    title: Texts.translate("libraryNothingFound")
    message: Texts.translate("libraryNothingFoundHint")
}
