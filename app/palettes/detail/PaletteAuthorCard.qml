import QtQuick
import QtQuick.Layouts
import Tessellane.Community
import Tessellane.Components

// Who shares a palette, and what others make of it.
Card {
    id: card

    // A SharedPalette.
    required property var palette

    implicitHeight: column.height + 24

    component Figure: RowLayout {
        property alias symbol: icon.name
        property alias count: label.text
        property string meaning

        Layout.fillWidth: true
        Layout.preferredWidth: 1
        spacing: 5
        Accessible.role: Accessible.StaticText
        Accessible.name: meaning + ": " + count

        Item { Layout.fillWidth: true }
        Icon { id: icon; size: 16; color: AppColors.textSecondary }
        Label { id: label; size: 13; font.weight: 600; color: AppColors.textSecondary }
        Item { Layout.fillWidth: true }
    }

    Column {
        id: column
        anchors.verticalCenter: parent.verticalCenter
        width: parent.width
        spacing: 8

        Loader {
            width: parent.width
            active: Boolean(card.palette.author?.displayName.trim())
            visible: active
            sourceComponent: PersonRow {
                isAlone: true
                person: card.palette.author
                detail: person.publicId ? "ID: " + person.publicId : ""
                canFollow: !isMe && !person.isBlocked && !card.palette.isOwner && person.uuid !== ""
            }
        }
        RowLayout {
            width: parent.width
            height: 28

            Figure {
                symbol: "visibility"
                count: card.palette.viewCount
                meaning: Texts.translate("paletteViews")
            }
            Figure {
                symbol: "download"
                count: card.palette.useCount
                meaning: Texts.translate("paletteUses")
            }
            Figure {
                symbol: "favorite"
                count: card.palette.likeCount
                meaning: Texts.translate("paletteLikes")
            }
        }
    }
}
