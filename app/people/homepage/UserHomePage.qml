import QtQuick
import Tessellane.Components
import Tessellane.People

// What somebody shows of himself to everybody.
FocusScope {
    id: view

    property var publicId
    // The album to begin with, if any.
    property var albumId

    focus: true
    onVisibleChanged: if (visible && visited.shown?.isMe) visited.load() // its reader has changed the figures elsewhere

    Homepage { id: visited; publicId: view.publicId }

    Loader {
        anchors.fill: parent
        focus: true
        sourceComponent: visited.shown ? body : waiting
    }
    Component {
        id: body
        HomepageBody { home: visited; publicId: view.publicId; albumId: view.albumId }
    }
    Component {
        id: waiting

        Page {
            LoadingAnimation { anchors.centerIn: parent; visible: visited.loading.running }
            LoadFailedView {
                anchors.centerIn: parent
                width: Math.min(parent.width - 48, 420)
                visible: !visited.loading.running
                title: Texts.translate("homepageLoadFailed")
                subtitle: Texts.translate(visited.loading.failure || "homepageLoadFailed")
                onRetry: visited.load()
            }
        }
    }
}
