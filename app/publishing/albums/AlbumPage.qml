import QtQuick
import Tessellane.Components
import Tessellane.Community

// Shows an album to whoever may see it.
FocusScope {
    property alias albumId: album.albumId
    readonly property alias title: album.title

    focus: true

    Rectangle {
        anchors.fill: parent
        color: AppColors.pageBackground
    }
    AlbumView {
        id: album
        anchors.fill: parent
        onFinished: Router.back()
    }
}
