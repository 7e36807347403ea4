import QtQuick
import Tessellane.Components

// A section of the column beside the patterns.
Card {
    id: card

    property alias title: label.text
    property alias symbol: badge.symbol
    property alias tone: badge.tone
    property int count: 0
    // The key of the text that tells why there is nothing to show, if so.
    property string failure
    // At the end of the title.
    property alias trailing: end.data
    default property alias content: body.data

    implicitHeight: body.y + body.height + 14
    radius: 18

    IconBadge {
        id: badge
        x: 14
        y: 13
        width: 28
        height: 28
        radius: 9
    }
    Label {
        id: label
        anchors {
            left: badge.right; leftMargin: 9
            right: end.left; rightMargin: 6
            verticalCenter: badge.verticalCenter
        }
        size: 14.5
        font.weight: 900
        elide: Text.ElideRight
        Accessible.role: Accessible.Heading
        Accessible.name: text
    }
    Row {
        id: end
        anchors { right: parent.right; rightMargin: 6; verticalCenter: badge.verticalCenter }

        CountBadge {
            implicitHeight: 22
            textSize: 11
            color: "#F7B06B"
            count: card.count
            border.width: 0
        }
        Item { width: 8; height: 1; visible: card.count > 0 }
    }
    Column {
        id: body
        x: 14
        y: 51
        width: parent.width - 28

        Label {
            width: parent.width
            visible: card.failure !== ""
            text: visible ? Texts.translate(card.failure) : ""
            size: 12
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
    }
}
