import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Community

// A work of an album that is being sorted.
SortableRow {
    id: row

    required property var modelData
    readonly property var artwork: modelData
    // It is being taken out of the album.
    property bool isLeaving: false

    signal removalWanted()

    text: artwork.title.trim() || Texts.translate("artworkUntitled")
    horizontalPadding: 8
    verticalPadding: 8
    Accessible.description: details.text
    onClicked: Router.push("artworkDetail", {artworkId: artwork.id}, artwork)

    contentItem: RowLayout {
        spacing: 12

        ArtworkCover {
            Layout.preferredWidth: 56
            Layout.preferredHeight: 56
            radius: 10
            artwork: row.artwork
        }
        ColumnLayout {
            spacing: 3

            Label {
                Layout.fillWidth: true
                text: row.text
                font.weight: 600
                elide: Text.ElideRight
            }
            Label {
                id: details
                Layout.fillWidth: true
                text: [ArtworkLooks.sizeText(row.artwork),
                       Texts.translate("collectionColorCount", {count: row.artwork.colorCount}),
                       row.artwork.status === "normal" ? "" : ArtworkLooks.statusText(row.artwork.status)]
                          .filter(part => part).join(" · ")
                size: 12
                color: AppColors.textSecondary
                elide: Text.ElideRight
            }
        }
        IconButton {
            focusPolicy: activeFocus ? Qt.StrongFocus : row.idleFocusPolicy
            icon.name: "remove_circle_outline"
            iconSize: 20
            text: Texts.translate("albumRemoveWork")
            loading: row.isLeaving
            onClicked: row.removalWanted()
        }
        SortHandle {
            focusPolicy: activeFocus ? Qt.StrongFocus : row.idleFocusPolicy
            row: row
        }
    }

    Card {
        anchors { fill: parent; topMargin: 3; bottomMargin: 3 }
        z: -1
        radius: 14
        borderColor: row.isDragged || row.hovered ? AppColors.accent : AppColors.border
    }
}
