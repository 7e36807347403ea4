import QtQuick
import Tessellane.Components
import Tessellane.Forum

// The first pictures of a topic, in a row or, where that is too short, in two.
Item {
    id: strip

    required property var pictures
    readonly property int columns: width >= 340 ? 6 : 3
    readonly property real gap: 8
    readonly property real side: Math.floor((width - (columns - 1) * gap) / columns)
    readonly property int lines: Math.max(1, Math.ceil(Math.min(pictures.length, 6) / columns))

    implicitHeight: lines * (side + gap) - gap

    Repeater {
        model: strip.pictures.slice(0, 6)

        TopicPicture {
            required property string modelData
            required property int index

            // The last one ends where the card does.
            x: Math.round(index % strip.columns * (strip.width - strip.side) / (strip.columns - 1))
            y: Math.floor(index / strip.columns) * (strip.side + strip.gap)
            width: strip.side
            address: modelData
        }
    }
    Rectangle {
        anchors.fill: parent
        visible: strip.pictures.length === 0
        color: "transparent"
        border { width: 2; color: Qt.alpha(BlockColors.ink, 0.2) }

        Column {
            anchors.centerIn: parent
            width: parent.width - 24
            spacing: 2

            Icon {
                anchors.horizontalCenter: parent.horizontalCenter
                name: "image"
                outlined: true
                size: 22
                color: BlockColors.softInk
            }
            Label {
                width: parent.width
                text: Texts.translate("topicListCardNoImages")
                size: 12
                color: BlockColors.softInk
                horizontalAlignment: Text.AlignHCenter
                elide: Text.ElideRight
            }
        }
    }
}
