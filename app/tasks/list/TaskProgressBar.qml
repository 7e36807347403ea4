import QtQuick
import Tessellane.Components

Rectangle {
    id: bar

    property color tone: AppColors.accent
    // From 0 to 1.
    property real share: 0

    implicitHeight: 9
    radius: height / 2
    color: AppColors.panelBackground

    Surface {
        width: bar.share > 0 ? Math.max(height, bar.share * parent.width) : 0
        height: parent.height
        radius: bar.radius
        gradientColors: [Qt.tint(bar.tone, "#2effffff"), bar.tone]
        gradientEnd: Qt.point(1, 0)
    }
}
