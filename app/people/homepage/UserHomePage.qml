import QtQuick
import Tessellane.Components
import Tessellane.People

// What somebody shows of himself to everybody.
FocusScope {
    id: view

    property var publicId
    // The album to begin with, if any.
    property var albumId

    // Then nobody knows what its reader, who has just signed in, has to do with it.
    readonly property bool hasFailed: !visited.upToDate && !visited.loading.running && visited.loading.failure !== ""

    focus: true
    onVisibleChanged: if (visible && visited.shown?.isMe) visited.load() // its reader has changed the figures elsewhere

    Homepage { id: visited; publicId: view.publicId }

    Loader {
        anchors.fill: parent
        focus: true
        sourceComponent: visited.shown && !view.hasFailed ? body : waiting
    }
    Component {
        id: body
        HomepageBody { focus: true; home: visited; publicId: view.publicId; albumId: view.albumId }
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
                failure: visited.loading.failure
                subtitle: failure ? Texts.translate(failure) : ""
                onRetry: visited.load()
            }
        }
    }
}
