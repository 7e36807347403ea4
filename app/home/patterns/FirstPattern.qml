import QtQuick
import Tessellane.Components
import Tessellane.Creation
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
    Flow {
        id: buttons

        readonly property bool stacked: photo.implicitWidth + canvas.implicitWidth + spacing > view.width

        anchors.horizontalCenter: parent.horizontalCenter
        width: stacked ? Math.max(photo.implicitWidth, canvas.implicitWidth)
                       : photo.implicitWidth + canvas.implicitWidth + spacing
        spacing: 12

        FilledButton {
            id: photo
            width: buttons.stacked ? buttons.width : implicitWidth
            implicitHeight: 52
            horizontalPadding: 32
            textSize: 16
            textWeight: 700
            icon.name: "add_photo_alternate"
            text: Texts.translate("homeStartWithPhoto")
            onClicked: ways.chooseConversion()
        }
        OutlinedButton {
            id: canvas
            width: buttons.stacked ? buttons.width : implicitWidth
            implicitHeight: 52
            horizontalPadding: 32
            textSize: 16
            textWeight: 700
            fillColor: AppColors.cardBackground
            icon.name: "grid_on"
            text: Texts.translate("homeStartWithCanvas")
            onClicked: Router.push("createCanvas")
        }
    }

    QuickStartWays { id: ways }
}
