import QtQuick
import Tessellane.Components
import Tessellane.Home

// Leads a new user to the first pattern.
Column {
    id: view

    spacing: 10

    Image {
        anchors.horizontalCenter: parent.horizontalCenter
        width: view.width < 480 ? 150 : 190
        height: width
        source: "qrc:/assets/images/cat_magic_loom.webp"
        fillMode: Image.PreserveAspectFit
        mipmap: true
    }
    Label {
        width: parent.width
        text: Texts.translate("homeFirstPatternTitle")
        size: 24
        font.weight: 900
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
        Accessible.role: Accessible.Heading
        Accessible.name: text
    }
    Label {
        width: parent.width
        bottomPadding: 10
        text: Texts.translate("homeFirstPatternMessage")
        color: AppColors.textSecondary
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
    }
    StartTiles {
        anchors.horizontalCenter: parent.horizontalCenter
        width: Math.min(parent.width, 640)
    }
}
