import QtQuick
import Tessellane.Components
import Tessellane.Tasks

// How the board looks. It stays in sight and shows every change at once.
LayerDialog {
    id: dialog

    required property BeadViewer viewer

    anchors.centerIn: undefined
    x: windowWidth - width - 12
    y: 12
    preferredWidth: 420
    contentMaximumHeight: Math.max(windowHeight * 0.72 - 160, 160)
    barrierColor: "transparent" // it would tint the colours that one is choosing
    title: Texts.translate("beadViewerSettingsTitle")
    defaultAction: closeButton
    actions: FilledButton {
        id: closeButton
        text: Texts.translate("commonClose")
        onClicked: dialog.close()
    }

    PageTabs {
        id: tabs
        width: parent.width
        labels: ["beadViewerTabBasic", "beadViewerTabStyle", "beadViewerTabGuides"].map(key => Texts.translate(key))
    }
    Item { width: 1; height: 14 }
    Loader {
        width: parent.width
        sourceComponent: [basic, style, guides][tabs.current]
    }

    Component { id: basic; BasicSettings { viewer: dialog.viewer } }
    Component { id: style; StyleSettings { display: dialog.viewer.display } }
    Component { id: guides; GuideSettings { viewer: dialog.viewer } }
}
