import QtQuick
import Tessellane.Components

// Something that one could make, with a little picture.
Pressable {
    id: chip

    // One of "crown", "strawberry", "star", "cat", "flower" or "mushroom".
    property string picture
    readonly property string image: ({crown: "sidebar_crown.webp", flower: "projects_deco_tulip.webp"})[picture] ?? ""

    pressedScale: 0.95
    focusRadius: 23

    contentItem: Surface {
        implicitWidth: label.x + label.implicitWidth + 16
        implicitHeight: 40
        radius: 20
        color: AppColors.cardBackground
        borderWidth: 1
        borderColor: chip.hovered ? AppColors.accent : AppColors.border

        Item {
            x: 12
            anchors.verticalCenter: parent.verticalCenter
            width: 32
            height: 26

            Image {
                anchors.centerIn: parent
                // Those of single pixels stay sharp at twice their size.
                width: chip.image ? parent.height : 2 * implicitWidth
                height: chip.image ? parent.height : 2 * implicitHeight
                source: "qrc:/assets/images/" + (chip.image || `idea_${chip.picture}.png`)
                fillMode: Image.PreserveAspectFit
                smooth: chip.image !== ""
                mipmap: smooth
            }
        }
        Label {
            id: label
            x: 52
            anchors.verticalCenter: parent.verticalCenter
            width: parent.width - x - 16
            text: chip.text
            font.weight: 700
            elide: Text.ElideRight
        }
    }
}
