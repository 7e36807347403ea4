import QtQuick
import Tessellane.Artwork
import Tessellane.Components

// All that is known of a work, section by section. What a list does not know comes once the work is loaded.
Column {
    id: sections

    required property ShownArtwork page
    required property QtObject visit
    // In one column with the picture, with lines between the sections instead of cards.
    property bool embedded: false
    readonly property var artwork: page.record
    readonly property bool complete: page.complete

    component Section: Column {
        property alias shown: loader.active
        property alias view: loader.sourceComponent

        width: sections.width
        visible: shown
        spacing: sections.spacing

        Loader { id: loader; width: parent.width }
        Divider { visible: sections.embedded; width: parent.width }
    }

    spacing: 16

    TitleBlock { width: parent.width; artwork: sections.artwork; complete: sections.complete }
    Section {
        shown: sections.complete
        view: ParamsPanel { artwork: sections.artwork; embedded: sections.embedded }
    }
    Section {
        shown: Boolean(sections.page.album)
        view: AlbumSection { album: sections.page.album; embedded: sections.embedded }
    }
    Section {
        shown: sections.artwork.colorGroup?.length > 0
        view: BeadUsageLegend { artwork: sections.artwork; embedded: sections.embedded }
    }
    Section {
        shown: sections.embedded
        view: AuthorCard { page: sections.page; embedded: true }
    }
    Section {
        shown: Boolean(sections.artwork.appraisal?.trim())
        view: DetailSection {
            embedded: sections.embedded

            DetailHeading { width: parent.width; symbol: "auto_awesome"; text: Texts.translate("artworkAppraisal") }
            SelectableLabel { width: parent.width; text: sections.artwork.appraisal.trim(); size: 14 }
        }
    }
    Section {
        shown: sections.complete && Boolean(sections.artwork.sourceUrl?.trim())
        view: SourceLinkRow { artwork: sections.artwork; embedded: sections.embedded }
    }
    Loader {
        width: parent.width
        active: sections.complete
        visible: active
        // By its address, as the program shall read its many views only once the picture is there.
        Component.onCompleted: setSource("InteractionsSection.qml", {page: sections.page, visit: sections.visit,
                                                                     embedded: sections.embedded})
    }
    Divider { width: parent.width; visible: sections.embedded && sections.complete }
    TagList { width: parent.width; tags: sections.artwork.userTags }
    Row {
        id: dates
        width: parent.width
        visible: sections.artwork.dayOfChange !== ""
        spacing: 5

        Icon { anchors.verticalCenter: day.verticalCenter; name: "schedule"; size: 14; color: AppColors.textSecondary }
        Label {
            id: day
            width: Math.min(implicitWidth, dates.width - x)
            text: Texts.translate(sections.artwork.updatedAt ? "artworkUpdatedAt" : "artworkCreatedAt",
                                  {date: sections.artwork.dayOfChange})
            size: 12
            color: AppColors.textSecondary
            elide: Text.ElideRight
        }
    }
}
