import QtQuick
import Tessellane.Components

// The cat that lies on the edge of a card, with its paws and its tail over it.
Image {
    // Titles may reach over its tail, which lies lower.
    readonly property real bodyWidth: 0.68 * width

    width: Metrics.width >= 900 ? 260 : Math.max(160, Math.min(0.42 * Metrics.width, 260))
    height: width * 419 / 1441
    source: "qrc:/assets/images/task_header_cat.webp"
    fillMode: Image.PreserveAspectFit
    mipmap: true
    asynchronous: true
}
