import QtQuick
import Tessellane.Components
import Tessellane.Shell
import Tessellane.Store

// Everything the program shows: the sections in their frame, the pages over them, and the layers over all.
FocusScope {
    id: root

    // The first frame shows the launch view while the pages behind it are laid out.
    property bool gateOpen: false

    focus: true

    AppShell {
        anchors.fill: parent
        visible: !pages.covering
        selectedIndex: Router.sectionIndex
        badgeCount: ActiveBeadTasks.count
        navigationHidden: Router.navigationHidden
        onSelected: index => Router.goToSection(index)
        onCreateRequested: Router.push("createCanvas")

        AnimatedBranchStack {
            anchors.fill: parent
            model: Router.sections
            currentIndex: Router.sectionIndex

            PageStackView {
                required property var modelData

                stack: modelData
                firstPageMoves: false
            }
        }
    }

    PageStackView {
        id: pages
        anchors.fill: parent
        stack: Router.pages
    }

    LayerHost {
        anchors.fill: parent
    }

    LaunchView {
        anchors.fill: parent
        visible: !root.gateOpen
    }

    Shortcut {
        sequences: [StandardKey.Back]
        onActivated: Router.back()
    }

    Connections {
        target: root.Window.window
        enabled: !root.gateOpen
        function onFrameSwapped() {
            root.gateOpen = true
            StartUp.continueAfterFirstFrame()
        }
    }
}
