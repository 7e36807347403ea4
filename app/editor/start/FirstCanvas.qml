import QtQuick
import Tessellane.Components

// Stands where the patterns will be, and invites to draw the first one.
Column {
    spacing: 12

    Image {
        anchors.horizontalCenter: parent.horizontalCenter
        width: Math.min(parent.width, 260)
        height: width
        source: "qrc:/assets/images/cat_magic_loom.webp"
        fillMode: Image.PreserveAspectFit
        mipmap: true
    }
    Label {
        width: parent.width
        text: Texts.translate("libraryAlbumEmptyTitle")
        size: 20
        font.weight: 800
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
    }
    Label {
        width: parent.width
        bottomPadding: 8
        text: Texts.translate("libraryAlbumEmptyMessage")
        color: AppColors.textSecondary
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
    }
    FilledButton {
        anchors.horizontalCenter: parent.horizontalCenter
        implicitHeight: 52
        horizontalPadding: 36
        textSize: 16
        textWeight: 700
        icon.name: "add"
        text: Texts.translate("createCanvasTitle")
        onClicked: Router.push("createCanvas")
    }
}
