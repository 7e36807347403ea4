import QtQuick
import Tessellane.Components
import Tessellane.Shell

Item {
    id: header

    readonly property string title: Texts.translate("appTitle")
    readonly property bool compact: title.length > 5

    implicitHeight: Math.max(mascot.height, texts.height)

    Image {
        id: mascot
        anchors.verticalCenter: parent.verticalCenter
        width: header.compact ? 46 : 56
        height: header.compact ? 48 : 62
        source: "qrc:/assets/images/cat_mascot.webp"
        fillMode: Image.PreserveAspectFit
        verticalAlignment: Image.AlignBottom
        sourceSize.height: Math.round(height * Screen.devicePixelRatio)
    }
    Column {
        id: texts
        anchors { left: mascot.right; leftMargin: 6; right: parent.right; verticalCenter: parent.verticalCenter }
        spacing: 4

        FittedLabel {
            room: parent.width
            transformOrigin: Item.Left
            text: header.title
            size: header.compact ? 19 : 25
            leading: 1.05
            font.weight: 900
            font.letterSpacing: header.compact ? 0.4 : 1.2
        }
        Image {
            width: 62
            height: 8
            source: "qrc:/assets/images/sidebar_title_stroke.webp"
        }
        FittedLabel {
            room: parent.width
            transformOrigin: Item.Left
            text: Texts.translate("homeHeroCaption")
            size: 10.5
            leading: 1.15
            font.weight: 500
            color: AppColors.textSecondary
        }
    }
}
