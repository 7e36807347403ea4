import QtQuick
import Tessellane.Components
import Tessellane.Shell

Window {
    id: window

    x: 10
    y: 10
    width: 1280
    height: 720
    minimumWidth: 360
    minimumHeight: 400
    visible: true
    title: Language.initialised ? Texts.translate("appTitle") : "珑格舍"
    color: Theme.pageBackground

    Binding {
        target: Metrics
        property: "size"
        value: Qt.size(window.width, window.height)
    }

    Loader {
        anchors.fill: parent
        focus: true
        sourceComponent: StartUp.ready ? rootView : StartUp.failure ? failedView : null
    }

    Component {
        id: rootView
        RootView {}
    }

    Component {
        id: failedView
        StartFailedView {}
    }
}
