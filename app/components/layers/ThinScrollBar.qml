import QtQuick
import QtQuick.Templates as T
import Tessellane.Components

// `T.ScrollBar.vertical: ThinScrollBar {}` on anything that scrolls.
T.ScrollBar {
    id: bar

    property color color: AppColors.textPrimary

    width: 8
    padding: 2
    visible: size < 1
    Accessible.ignored: true // whoever listens goes from one thing to the next
    contentItem: Rectangle { radius: 2; color: bar.color; opacity: bar.active ? 0.4 : 0.2 }
}
