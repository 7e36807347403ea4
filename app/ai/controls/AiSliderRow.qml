import QtQuick
import Tessellane.Ai
import Tessellane.Components

// A number to set, with its name and what it means above.
Column {
    id: row

    required property string text
    required property real value
    required property real from
    required property real to
    property string valueText: Math.round(value)

    signal moved(value: real)

    spacing: -8 // the slider has room of its own

    Item {
        width: parent.width
        height: Math.max(name.height, badge.height)

        Label {
            id: name
            anchors { left: parent.left; right: badge.left; rightMargin: 12; verticalCenter: parent.verticalCenter }
            text: row.text
            size: 13
            color: AiColors.text
            wrapMode: Text.Wrap
        }
        Rectangle {
            id: badge
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            width: number.implicitWidth + 16
            height: 22
            radius: 11
            color: AiColors.control

            Label {
                id: number
                anchors.centerIn: parent
                text: row.valueText
                size: 12
                font.weight: 700
                color: AiColors.positive
            }
        }
    }
    Slider {
        width: parent.width
        height: 32
        text: row.text
        color: AiColors.accent
        from: row.from
        to: row.to
        stepSize: 1
        value: row.value
        onMoved: row.moved(value)
    }
}
