import QtQuick
import Tessellane.Components
import Tessellane.Shell

Window {
    id: window

    // Whether the root view has been drawn.
    property bool gateOpen: false
    property int framesWithRootView: 0

    width: 1280
    height: 720
    minimumWidth: 360
    minimumHeight: 400
    title: Language.initialised ? Texts.translate("appTitle") : "珑格舍"
    color: AppColors.pageBackground

    // A page may hold unsaved work, and the user may want to stay.
    property bool pagesClosed: false
    onClosing: close => {
        if (!pagesClosed) {
            if (Router.holdsUnsavedWork())
                BossKey.bringBack() // or nobody sees the question
            Router.closePages(() => {
                pagesClosed = true
                Qt.callLater(window.close) // does nothing when this very event closes the window
            })
        }
        close.accepted = pagesClosed
    }

    onFrameSwapped: {
        if (gateOpen || !rootView.item)
            return
        // The first of these frames may have been under way before the view was there.
        if (++framesWithRootView < 2) {
            update()
        } else {
            gateOpen = true
            StartUp.continueAfterFirstFrame()
        }
    }

    Binding {
        target: Metrics
        property: "size"
        value: Qt.size(window.width, window.height)
    }

    Loader {
        id: rootView
        anchors.fill: parent
        focus: true
        active: StartUp.ready && StartUp.hasConsent
        sourceComponent: RootView { focus: true }
    }

    Loader {
        anchors.fill: parent
        active: !rootView.item // else both would be drawn
        sourceComponent: LaunchView {}
    }

    // Named by their files, as hardly any start needs them.
    Loader {
        anchors.fill: parent
        focus: active
        active: StartUp.ready && !StartUp.hasConsent
        source: "ConsentGate.qml"
    }
    Loader {
        anchors.fill: parent
        focus: active
        active: StartUp.failure !== ""
        source: "StartFailedView.qml"
    }
}
