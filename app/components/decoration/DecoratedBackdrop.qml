import QtQuick
import Tessellane.Components

// Soft spots and a few stickers behind the content of a page, in the light theme only.
Item {
    id: backdrop

    // Where the star would lie, a page may have its actions.
    property bool hasStar: true

    opacity: Theme.decoration
    visible: opacity > 0

    component DecorationBlob: Rectangle {
        property real size

        width: size
        height: size
        radius: size / 2
    }

    DecorationBlob {
        anchors { top: parent.top; right: parent.right; topMargin: -58; rightMargin: -72 }
        size: 220
        color: Qt.alpha(AppColors.pink, 0.18)
    }
    RotatedDecoration {
        anchors { top: parent.top; right: parent.right; topMargin: 16; rightMargin: 24 }
        visible: backdrop.hasStar
        sticker: "task_deco_star_pink"
        size: 28
        rotation: 8
        opacity: 0.55
    }
    DecorationBlob { x: -34; y: 210; size: 110; color: Qt.alpha(AppColors.accentSoft, 0.55) }
    RotatedDecoration {
        anchors { bottom: parent.bottom; left: parent.left; bottomMargin: 34; leftMargin: 12 }
        sticker: "task_deco_sparkle"
        rotation: -7
        opacity: 0.35
    }
    RotatedDecoration {
        anchors { bottom: parent.bottom; right: parent.right; bottomMargin: 112; rightMargin: 18 }
        sticker: "task_deco_heart_lavender"
        size: 30
        rotation: 9
        opacity: 0.4
    }
}
