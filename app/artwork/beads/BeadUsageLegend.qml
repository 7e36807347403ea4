import QtQuick
import Tessellane.Artwork
import Tessellane.Components

// The beads that a work takes, beside those that the user has.
DetailSection {
    id: section

    required property var artwork
    readonly property var colors: artwork.colorGroup
    readonly property int mostFolded: 12
    readonly property bool isLong: colors.length > mostFolded
    property bool isExpanded: false

    visible: colors.length > 0

    Flow {
        width: parent.width
        spacing: 8

        DetailHeading {
            width: Math.min(implicitWidth, parent.width)
            height: 32
            symbol: "palette"
            text: Texts.translate("blueprintSectionLegend")
        }
        WorkStockChip { colors: section.colors; title: section.artwork.title }
    }
    Label {
        width: parent.width
        text: {
            const count = Texts.translate("editorColorCount", {count: section.colors.length})
            const beads = section.artwork.totalBeads
            return beads < 1 ? count : `${count} · ${Texts.translate("artworkColorBeads", {count: beads})}`
        }
        size: 12.5
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
    Grid {
        id: grid
        width: parent.width
        columns: Math.max(2, Math.min(4, Math.floor(width / 115)))
        spacing: 8

        Repeater {
            model: section.isLong && !section.isExpanded ? section.colors.slice(0, section.mostFolded) : section.colors

            BeadColorCell { width: (grid.width - (grid.columns - 1) * grid.spacing) / grid.columns }
        }
    }
    TextButton {
        anchors.horizontalCenter: parent.horizontalCenter
        visible: section.isLong
        icon.name: section.isExpanded ? "expand_less" : "expand_more"
        text: section.isExpanded ? Texts.translate("artworkCollapse")
            : Texts.translate("artworkMoreColors", {count: section.colors.length - section.mostFolded})
        onClicked: section.isExpanded = !section.isExpanded
    }
}
