import QtQuick
import Tessellane.Components
import Tessellane.Creation
import Tessellane.Shell
import Tessellane.Tasks

// Everything the program shows: the sections in their frame, the pages over them, and the layers over all.
FocusScope {
    FocusScope {
        anchors.fill: parent
        visible: !pages.covering
        enabled: Router.pages.topId === 0
        focus: enabled

        AppShell {
            id: shell
            anchors.fill: parent
            selectedIndex: Router.sectionIndex
            badgeCount: BeadTasks.activeCount.value ?? 0
            navigationHidden: Router.navigationHidden
            onSelected: index => {
                const before = Window.activeFocusItem
                const reason = before?.focusReason ?? Qt.OtherFocusReason
                Router.goToSection(index)
                // Unless a page has opened instead, or the section begins with a question.
                if (sections.enabled && Window.activeFocusItem === before)
                    sections.forceActiveFocus(reason)
            }
            onCreateRequested: Router.push("createCanvas")

            AnimatedBranchStack {
                id: sections
                anchors.fill: parent
                focus: true
                model: Router.sections
                currentIndex: Router.sectionIndex

                FocusScope {
                    id: section

                    required property var modelData

                    Ground.isPaper: ground.isPaper

                    SectionGround {
                        id: ground
                        anchors.fill: parent
                        section: Router.sections.indexOf(section.modelData)
                        besideSidebar: shell.hasSidebar
                    }
                    PageStackView {
                        anchors { fill: parent; bottomMargin: shell.footHeight }
                        focus: true
                        stack: section.modelData
                        firstPageMoves: false
                    }
                }
            }
        }
    }

    PageStackView {
        id: pages
        anchors.fill: parent
        focus: Router.pages.topId !== 0
        stack: Router.pages
    }

    QuickStart { id: start }
    DropArea {
        anchors.fill: parent
        keys: "text/uri-list"
        onDropped: drop => {
            drop.accept(Qt.CopyAction) // moving would take the file away from where it lies
            start.openProjectFile(drop.urls[0])
        }
    }

    LayerHost {
        anchors.fill: parent
    }

    ProgramShortcuts {}
    Shortcut {
        sequence: "Alt+Left" // the standard key for it includes Backspace on Windows
        onActivated: Router.back()
    }
}
