import QtQuick
import Tessellane.Api
import Tessellane.Components

// How many suggestions the user has made, and how many of them have been adopted.
Surface {
    id: card

    readonly property var meta: Suggestions.meta.value

    implicitHeight: 64
    radius: 16
    color: AppColors.accentSoft

    component Count: Column {
        property alias count: number.text
        property alias text: label.text

        anchors.verticalCenter: parent?.verticalCenter
        width: parent ? parent.width / 2 : 0

        Label {
            id: number
            width: parent.width
            size: 20
            font.weight: 800
            color: AppColors.accentStrong
            horizontalAlignment: Text.AlignHCenter
        }
        Label {
            id: label
            width: parent.width
            size: 12
            color: AppColors.textSecondary
            horizontalAlignment: Text.AlignHCenter
            elide: Text.ElideRight
        }
    }

    Row {
        anchors.fill: parent

        Count { count: card.meta?.myTotal ?? "–"; text: Texts.translate("suggestionMyTotal") }
        Count { count: card.meta?.myAdopted ?? "–"; text: Texts.translate("suggestionMyAdopted") }
    }
    Rectangle {
        anchors.centerIn: parent
        width: 1
        height: 28
        color: Qt.alpha(AppColors.accent, 0.25)
    }
}
