import QtQuick
import Tessellane.Api
import Tessellane.Components
import Tessellane.People

// What somebody shows of himself to everybody.
FocusScope {
    id: view

    property var publicId
    // The album to begin with, if any.
    property var albumId
    readonly property string title: visited.record?.user.displayName ?? ""

    focus: true
    onVisibleChanged: {
        if (visible && visited.record?.user.uuid === Auth.uuid)
            visited.load() // its reader has changed the figures elsewhere
    }

    ShownHomepage { id: visited; recordId: view.publicId }

    Loader {
        anchors.fill: parent
        focus: true
        sourceComponent: visited.content === ShownRecord.Shown ? body : waiting
    }
    Component {
        id: body
        HomepageBody { focus: true; home: visited; publicId: view.publicId; albumId: view.albumId }
    }
    Component {
        id: waiting
        Page { RecordPane { shown: visited; missing: Texts.translate("homepageLoadFailed") } }
    }
}
