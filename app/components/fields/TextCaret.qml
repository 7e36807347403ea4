import QtQuick
import Tessellane.Components

// The blinking mark where the next letter goes, as high as Latin letters whatever stands around it.
Item {
    id: caret

    required property bool shown
    required property real size
    property alias color: bar.color

    visible: shown
    onXChanged: {
        bar.visible = true
        if (shown)
            blinking.restart()
    }

    Rectangle {
        id: bar
        width: 2
        height: 1.15 * caret.size
        color: AppColors.accent
    }
    Timer {
        id: blinking
        interval: 530
        repeat: true
        running: caret.shown
        onTriggered: bar.visible = !bar.visible
    }
}
