import QtQuick
import Tessellane.Components
import Tessellane.Forum

// As many pictures of a topic as there is room for, but never many.
Item {
    id: strip

    required property var pictures
    readonly property real gap: 8
    readonly property int places: Math.max(3, Math.min(Math.floor(width / 84), 6))
    readonly property real side: Math.floor((width - (places - 1) * gap) / places)

    implicitHeight: side

    Repeater {
        model: strip.pictures.slice(0, strip.places)

        TopicPicture {
            required property string modelData
            required property int index

            x: index * (strip.side + strip.gap)
            width: strip.side
            address: modelData
        }
    }
    Surface {
        anchors.fill: parent
        visible: strip.pictures.length === 0
        radius: 10
        color: AppColors.panelBackground

        Column {
            anchors.centerIn: parent
            width: parent.width - 24
            spacing: 4

            Icon {
                anchors.horizontalCenter: parent.horizontalCenter
                name: "image"
                outlined: true
                size: 24
                color: AppColors.textSecondary
            }
            Label {
                width: parent.width
                text: Texts.translate("topicListCardNoImages")
                size: 12
                color: AppColors.textSecondary
                horizontalAlignment: Text.AlignHCenter
                elide: Text.ElideRight
            }
        }
    }
}
