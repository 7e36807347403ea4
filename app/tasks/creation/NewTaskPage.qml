import QtQuick
import Tessellane.Beads
import Tessellane.Components
import Tessellane.Tasks

// Makes bead tasks of a pattern, which gets the user's beads first if it has others. Closes with the ids of the tasks.
Page {
    id: page

    // One of the library, or any PatternDocument.
    property string docId
    property var document

    title: Texts.translate("beadTaskCreate")
    head: NewTaskSteps {
        width: parent.width
        visible: newTasks.stage === NewTasks.OtherBeads || newTasks.stage === NewTasks.Ready
        current: newTasks.stage === NewTasks.Ready ? 2 : 1
    }

    NewTasks {
        id: newTasks
        onCreated: taskIds => page.leave(taskIds)
    }
    Component.onCompleted: newTasks.open(docId, document)

    Loader {
        anchors.fill: parent
        focus: true
        sourceComponent: [loading, refusal, otherBeads, form][newTasks.stage]

        Component {
            id: loading
            Item { ProgressRing { anchors.centerIn: parent; size: 36 } }
        }
        Component {
            id: refusal
            Item {
                EmptyStateView {
                    anchors.centerIn: parent
                    width: Math.min(parent.width - 48, 420)
                    icon: "grid_off"
                    title: Texts.translate(newTasks.refusal)
                    actionText: Texts.translate("commonBack")
                    onAction: Router.back()
                }
            }
        }
        Component {
            id: otherBeads
            AdaptToSystemView {
                focus: true
                document: newTasks.document
                hint: newTasks.unknownCodes === "" ? Texts.translate("beadTaskOtherBeads")
                    : Texts.translate("beadTaskColorNotInPalette", {brand: newTasks.brandName, codes: newTasks.unknownCodes})
                // The user can come back from there, and the library keeps the pattern as it is.
                onApplied: document => Router.pushView("Tessellane.Tasks/NewTaskPage", {document},
                                                       taskIds => { if (taskIds) Router.back(taskIds) })
            }
        }
        Component {
            id: form
            NewTaskForm { focus: true; creation: newTasks }
        }
    }
}
