import QtQuick
import Tessellane.Components

// The place of the artworks that others publish.
Item {
    Column {
        anchors.centerIn: parent
        width: Math.min(parent.width - 32, 420)
        spacing: 8

        Image {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 200
            height: 152
            source: "qrc:/assets/images/projects_header_cat.webp"
            fillMode: Image.PreserveAspectFit
            mipmap: true
        }
        Label {
            width: parent.width
            topPadding: 8
            text: Texts.translate("homeCommunityEmptyTitle")
            size: 18
            font.weight: 800
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
        Label {
            width: parent.width
            text: Texts.translate("homeCommunityEmptyMessage")
            color: AppColors.textSecondary
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
    }
}
