import QtQuick
import Tessellane.Components
import Tessellane.Editor
import Tessellane.Shell

// The editor, covered until its document is there.
FocusScope {
    id: page

    property alias docId: screen.docId
    property alias document: screen.document
    property alias openMode: screen.openMode
    property alias artworkId: screen.artworkId
    readonly property int documentState: screen.openDocument.state

    focus: true

    EditorScreen {
        id: screen
        anchors.fill: parent
        enabled: page.documentState === OpenDocument.Ready
        focus: page.documentState === OpenDocument.Ready
    }
    Loader {
        anchors.fill: parent
        focus: active
        active: page.documentState !== OpenDocument.Ready // "enabled" also ends when the page is left
        sourceComponent: page.documentState === OpenDocument.Missing ? failed : loading

        Component {
            id: loading

            Rectangle {
                color: AppColors.pageBackground
                ProgressRing { anchors.centerIn: parent; size: 40 }
            }
        }
        Component {
            id: failed

            RouteErrorPage { message: screen.openDocument.failure }
        }
    }
}
