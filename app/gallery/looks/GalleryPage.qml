import QtQuick
import Tessellane.Components
import Tessellane.Gallery

// A page of the gallery. In the dark theme it lies under a night sky.
Page {
    breadth: Metrics.Broad
    ground: GalleryBackdrop { anchors.fill: parent; visible: Theme.isDark }
}
