import QtQuick
import Tessellane.Components

// What a shared palette is called, how many colours it has and what its author says of it.
Card {
    id: card

    // A SharedPalette.
    required property var palette

    implicitHeight: texts.height + 32

    Column {
        id: texts
        anchors { left: parent.left; right: parent.right; top: parent.top; margins: 16 }
        spacing: 10

        Label {
            width: parent.width
            text: card.palette.name || "-"
            size: 20
            font.weight: 700
            elide: Text.ElideRight
        }
        Surface {
            width: count.width + 20
            height: 26
            radius: 13
            color: AppColors.accentSoft

            Label {
                id: count
                anchors.centerIn: parent
                text: Texts.translate("paletteShareColorCount", {count: card.palette.colorCount})
                size: 12
                font.weight: 700
                color: AppColors.accent
            }
        }
        Label {
            width: parent.width
            visible: text !== ""
            text: card.palette.description?.trim() ?? ""
            leading: 1.4
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
            maximumLineCount: 3
            elide: Text.ElideRight
        }
    }
}
