import QtQuick
import Tessellane.Components

// Turns, mirrors and crops a picture. Closes with the bytes of what is left, or with nothing.
Page {
    id: page

    property alias imageBytes: area.bytes
    // Width by height; 0 leaves the shape to the user.
    property alias aspectRatio: area.aspectRatio
    property string confirmLabel: Texts.translate("imageToPixelCustomSizeApply")
    property string tip

    readonly property bool wide: width >= 720
    readonly property var adjustments: [
        {icon: "flip", label: Texts.translate("imageToPixelFlip"), run: () => area.view.flip()},
        {icon: "rotate_right", label: Texts.translate("imageToPixelRotate"), run: () => area.view.turn()},
        {icon: "refresh", label: Texts.translate("imageToPixelReset"), run: () => area.view.reset()}
    ]

    actions: TextButton {
        text: page.confirmLabel
        loading: area.busy
        enabled: area.ready
        onClicked: area.crop()
    }

    Rectangle {
        id: banner
        anchors { top: parent.top; left: parent.left; right: parent.right }
        height: visible ? tipLabel.height + 20 : 0
        visible: page.tip !== ""
        color: Qt.alpha(AppColors.accent, 0.35)

        Icon {
            id: bulb
            anchors { left: parent.left; leftMargin: 16; verticalCenter: parent.verticalCenter }
            name: "tips_and_updates"
            size: 18
            color: tipLabel.color
        }
        Label {
            id: tipLabel
            anchors { left: bulb.right; leftMargin: 10; right: parent.right; rightMargin: 16; verticalCenter: parent.verticalCenter }
            text: page.tip
            font.weight: 600
            leading: 1.35
            wrapMode: Text.Wrap
        }
    }
    CropArea {
        id: area
        anchors {
            top: banner.bottom
            bottom: page.wide ? parent.bottom : toolBar.top
            left: parent.left
            right: page.wide ? sidePanel.left : parent.right
        }
        pictureGround: "#1B1B1B"
        outsideColor: "#85000000"
    }

    component Line: Rectangle { color: Qt.alpha(AppColors.border, 0.5) }

    Item {
        id: sidePanel
        anchors { top: banner.bottom; bottom: parent.bottom; right: parent.right }
        width: 300
        visible: page.wide

        Line { width: 1; height: parent.height }
        Column {
            anchors { fill: parent; margins: 20 }
            spacing: 8

            Label {
                text: Texts.translate("imageToPixelImageAdjust")
                size: 16
                font.weight: 800
                bottomPadding: 8
            }
            Repeater {
                model: page.adjustments

                OutlinedButton {
                    required property var modelData

                    width: parent.width
                    text: modelData.label
                    icon.name: modelData.icon
                    enabled: area.ready
                    onClicked: modelData.run()
                }
            }
            Item { width: 1; height: 8 }
            OutlinedButton {
                width: parent.width
                text: Texts.translate("cancel")
                enabled: !area.busy
                onClicked: Router.back()
            }
        }
    }
    Item {
        id: toolBar
        anchors { bottom: parent.bottom; left: parent.left; right: parent.right }
        height: 64
        visible: !page.wide

        Line { width: parent.width; height: 1 }
        Row {
            anchors.fill: parent

            Repeater {
                model: page.adjustments

                ToolTile {
                    required property var modelData

                    width: toolBar.width / 3
                    height: toolBar.height
                    text: modelData.label
                    icon.name: modelData.icon
                    enabled: area.ready
                    onClicked: modelData.run()
                }
            }
        }
    }
}
