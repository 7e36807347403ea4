import QtQuick
import Tessellane.Components

Rectangle {
    color: AppColors.pageBackground

    Column {
        anchors.centerIn: parent
        spacing: 16

        Image {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 150
            height: 150
            source: "qrc:/assets/image/logo_mark.png"
            fillMode: Image.PreserveAspectFit
            sourceSize.height: Math.round(height * Screen.devicePixelRatio)
        }
        Label {
            anchors.horizontalCenter: parent.horizontalCenter
            text: Texts.translate("appTitle")
            size: 24
            font.weight: 800
            visible: Language.initialised
        }
    }
}
