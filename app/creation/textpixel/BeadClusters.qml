import QtQuick
import Tessellane.Components

// A few beads that lie in the lower corners of a page.
Item {
    id: clusters

    readonly property color soft: Theme.shade("#B3E7DFFA", "#0F8B68FF")
    readonly property color middle: Theme.shade("#A6DAD0F5", "#1A8B68FF")
    readonly property color strong: Theme.shade("#99CFC2F2", "#218B68FF")

    // Its place is told from the lower left corner, or from the lower right one.
    component LyingBead: Rectangle {
        property point at

        x: at.x < 0 ? clusters.width + at.x : at.x
        y: clusters.height + at.y
        width: 14
        height: 14
        radius: 4
    }

    LyingBead { at: Qt.point(10, -110); color: clusters.soft }
    LyingBead { at: Qt.point(24, -96); color: clusters.middle }
    LyingBead { at: Qt.point(38, -82); color: clusters.strong }
    LyingBead { at: Qt.point(24, -82); color: clusters.soft }
    LyingBead { at: Qt.point(-26, -98); color: clusters.soft }
    LyingBead { at: Qt.point(-40, -84); color: clusters.strong }
    LyingBead { at: Qt.point(-54, -70); color: clusters.middle }
    LyingBead { at: Qt.point(-40, -70); color: clusters.soft }
    LyingBead { at: Qt.point(-26, -70); color: clusters.soft }
}
