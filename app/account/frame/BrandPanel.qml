import QtQuick
import Tessellane.Components

// The face of the program.
Column {
    id: panel

    width: 340
    spacing: 10

    Item {
        anchors.horizontalCenter: parent.horizontalCenter
        width: 300
        height: 210

        Image {
            x: 86
            y: 44
            width: 128
            height: 128
            source: "qrc:/assets/image/logo.png"
            mipmap: true
        }
        RotatedDecoration { sticker: "task_deco_star_pink"; x: 28; y: 40; size: 42; rotation: -12 }
        RotatedDecoration { sticker: "task_deco_sparkle"; x: 232; y: 26; size: 30; rotation: 8 }
        RotatedDecoration { sticker: "task_deco_heart_lavender"; x: 240; y: 134; size: 36; rotation: 14 }
        RotatedDecoration { sticker: "task_deco_flower"; x: 36; y: 146; size: 36; rotation: -8 }
    }
    Label {
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        text: Texts.translate("appTitle")
        size: 30
        font { weight: 900; letterSpacing: -0.6 }
        fontSizeMode: Text.HorizontalFit
        minimumPointSize: 14
    }
    Label {
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        text: Texts.translate("homeHeroCaption")
        leading: 1.6
        font.weight: 500
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
    HighlightBar { anchors.horizontalCenter: parent.horizontalCenter; width: 86 }
}
