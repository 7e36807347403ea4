import QtQuick
import Tessellane.Components

// A page for a Form: its fields below each other, and the button that sends it. It closes with the answer once the
// server has taken that, unless it `staysOpen`.
Page {
    id: page

    required property Form form
    default property alias fields: column.content
    property string sendLabel: Texts.translate("profileSave")
    property alias sendSymbol: button.symbol
    // Tells above the button what happens, if that takes a while.
    property string sendingLabel
    property alias canSend: button.canGoOn
    property bool staysOpen: false
    // Whether the labels of its fields are written like titles.
    property bool titlesFields: true

    // False while a LoadedForm loads.
    readonly property bool isReady: form.isReady ?? true
    readonly property string loadingFailure: form.loading?.failure ?? ""
    readonly property bool isOver: enabled && Boolean(form.isUnavailable) // the user sees it

    onIsOverChanged: if (isOver) Qt.callLater(Router.back)
    // The keyboard scrolls the page unless a field wants it.
    Component.onCompleted: column.focus = !Array.from(fields).some(field => field.focus)
    foot: PageFoot {
        id: button
        visible: page.isReady
        text: page.sendLabel
        loading: page.form.sending.running
        onClicked: page.form.submit()
    }

    Connections {
        target: page.form
        function onSucceeded(answer) {
            if (!page.staysOpen)
                page.leave(answer)
        }
    }
    ColumnPane {
        id: column
        focus: false
        topPadding: page.Ground.isBoard ? 22 : 8 // below the line of its bar
        visible: page.isReady
        enabled: !page.form.sending.running
        spacing: 20
    }
    SendingSign {
        photos: page.form.photos
        otherwise: page.form.sending.running ? page.sendingLabel : ""
    }
    Loader {
        anchors.fill: parent
        active: !page.isReady
        sourceComponent: page.loadingFailure ? failed : waiting

        Component { id: waiting; Item { LoadingAnimation { anchors.centerIn: parent } } }
        Component {
            id: failed
            Item {
                LoadFailedView {
                    anchors.centerIn: parent
                    width: Math.min(parent.width - 48, 420)
                    failure: page.loadingFailure
                    onRetry: page.form.open()
                }
            }
        }
    }
}
