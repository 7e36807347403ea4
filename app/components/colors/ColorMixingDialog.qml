import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// A dialog in which the user mixes a colour. What else belongs to it follows below.
BlockDialog {
    id: dialog

    property color initial: "black"
    readonly property alias mixed: own
    property real fieldShare: 0.28 // of the window's height

    preferredWidth: 480
    contentSpacing: 12
    confirmIcon: "check"
    confirmColor: BlockColors.cyan
    head: RowLayout {
        width: parent.width
        spacing: 12

        Item {
            Layout.fillWidth: true
            implicitHeight: 32

            Rectangle {
                width: Math.min(Math.ceil(label.implicitWidth) + 20, parent.width)
                height: parent.height
                color: AppColors.mainGradient[1]
                border { width: 2; color: BlockColors.frame }
            }
            Label {
                id: label
                x: 10
                anchors.verticalCenter: parent.verticalCenter
                width: Math.min(Math.ceil(implicitWidth), parent.width - 20)
                text: dialog.title
                size: 13
                font { weight: 900; letterSpacing: 1; capitalization: Font.AllUppercase }
                color: "white"
                elide: Text.ElideRight
                shrinks: true
            }
        }
        CheckerBackground {
            implicitWidth: 40
            implicitHeight: 36

            Rectangle { anchors.fill: parent; color: own.color; border { width: 2; color: BlockColors.frame } }
        }
        ShadowIconButton {
            icon.name: "close"
            text: Texts.translate("commonClose")
            onClicked: dialog.leave()
        }
    }

    // Nobody would see what he picks if it stayed transparent.
    MixedColor { id: own; color: Qt.alpha(dialog.initial, dialog.initial.a || 1) }

    ColorField {
        width: parent.width
        implicitHeight: Math.max(100, Math.min(200, dialog.windowHeight * dialog.fieldShare))
        mixed: own
    }
    HueSlider { width: parent.width; mixed: own }
}
