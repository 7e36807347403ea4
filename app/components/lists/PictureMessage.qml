import QtQuick
import Tessellane.Components

// Tells why there is nothing to see, with a friendly picture and perhaps a way on.
Column {
    id: view

    required property string picture
    property real pictureSize: 148
    property alias decorations: image.data
    // The picture gets smaller where there is less.
    property real room: Infinity
    property string title
    property string message
    property string actionText

    signal action()

    spacing: 8

    Image {
        id: image
        anchors.horizontalCenter: parent.horizontalCenter
        width: height
        height: Math.max(48, Math.min(view.pictureSize, view.room - texts.height - view.spacing))
        source: "qrc:/assets/images/" + view.picture + ".webp"
        fillMode: Image.PreserveAspectFit
        mipmap: true
    }
    Column {
        id: texts
        width: parent.width
        spacing: view.spacing

        Label {
            width: parent.width
            visible: text !== ""
            text: view.title
            size: 17
            font.weight: 800
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
        Label {
            width: parent.width
            visible: text !== ""
            text: view.message
            size: 13
            leading: 1.5
            color: AppColors.textSecondary
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
        Item { width: 1; height: 4; visible: button.visible }
        FilledButton {
            id: button
            anchors.horizontalCenter: parent.horizontalCenter
            visible: text !== ""
            text: view.actionText
            textWeight: 700
            onClicked: view.action()
        }
    }
}
