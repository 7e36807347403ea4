import QtQuick
import Tessellane.Components
import Tessellane.Gallery

// A page of the gallery. In the dark theme it lies under a night sky.
Page {
    id: page

    // A layer that shows it has the ground, with round corners.
    property bool isInLayer: false

    // Tells of a pattern for the canvas that the user comes from.
    signal picked(pattern: var)

    function close() { Router.back() }
    function goBack() { close() }

    breadth: Metrics.Broad
    groundColor: isInLayer ? "transparent" : AppColors.pageBackground
    ground: GalleryBackdrop { anchors.fill: parent; visible: Theme.isDark && !page.isInLayer }
}
