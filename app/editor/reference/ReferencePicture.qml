import QtQuick
import Tessellane.Editor

// The reference picture, read beside the UI thread. A large photo takes no more memory than one of this size.
Image {
    readonly property real side: 2048 / Screen.devicePixelRatio

    source: ReferenceImageStore.source
    sourceSize: Qt.size(side, side)
    asynchronous: true
    autoTransform: true
    mipmap: true
    opacity: ReferenceImageStore.state.opacity
}
