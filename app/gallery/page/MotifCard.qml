import QtQuick
import Tessellane.Components

// A picture of the gallery with its name, and what else belongs below it.
PressableCard {
    id: card

    required property string picture
    required property string detail
    // A button at the foot.
    property Component footButton

    focusRadius: 14
    Accessible.description: detail

    contentItem: Card {
        radius: 14
        implicitHeight: column.height + 20 + (foot.active ? foot.height + 8 : 0)

        Column {
            id: column
            anchors { left: parent.left; right: parent.right; top: parent.top; margins: 10 }
            spacing: 4

            Surface {
                width: parent.width
                height: width
                radius: 8
                color: AppColors.patternBackground

                NetworkImageView {
                    anchors { fill: parent; margins: 6 }
                    visible: address !== ""
                    address: card.picture
                    asUser: true
                    fit: PictureView.Contain
                    smooth: false
                    hasGround: false
                    showLoadingIndicator: false
                }
                Icon {
                    anchors.centerIn: parent
                    visible: card.picture === ""
                    name: "auto_awesome"
                    size: 32
                    color: AppColors.symbolOnPattern
                }
            }
            Label {
                width: parent.width
                text: card.text
                size: 13
                leading: 1.4 // cards side by side are equally high in every script
                font.weight: 700
                horizontalAlignment: Text.AlignHCenter
                elide: Text.ElideRight
            }
            Label {
                width: parent.width
                text: card.detail
                size: 11
                color: AppColors.textSecondary
                horizontalAlignment: Text.AlignHCenter
                elide: Text.ElideRight
            }
        }
    }
    Loader {
        id: foot
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: 10 }
        active: Boolean(card.footButton)
        sourceComponent: card.footButton
    }
}
