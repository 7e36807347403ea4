import Tessellane.Components
import Tessellane.Tasks

// What can be done with a bead task. Answers with the value of an entry.
ActionMenu {
    // A ListedTask.
    required property var listed
    readonly property var task: listed.task
    readonly property bool isOpen: task.status === "todo" || task.status === "doing"

    title: listed.name
    subtitle: TaskStatus.label(task.status)
    entries: [
        {value: "requirement", icon: "receipt_long", label: Texts.translate("beadRequirementTitle"),
         hint: Texts.translate("beadRequirementSnapshotHint")},
        {value: "calculator", icon: "calculate", label: Texts.translate("beadRequirementCalculator"),
         hint: Texts.translate("beadRequirementCalculatorSubtitle"), hidden: !isOpen},
        {value: "homework", icon: "photo_camera", label: Texts.translate("homeworkSubmitAction"),
         hint: Texts.translate("homeworkSubmitActionHint"),
         hidden: task.status !== "done" || task.sourceArtworkCloudId === undefined},
        {value: "cancel", icon: "block", label: Texts.translate("beadTaskCancelAction"), hidden: !isOpen},
        {value: "restore", icon: "restore", label: Texts.translate("beadTaskRestoreAction"),
         hidden: task.status !== "cancelled"},
        {value: "move", icon: "drive_file_move", label: Texts.translate("beadTaskMoveToGroup")},
        {value: "edit", icon: "edit", label: Texts.translate("beadTaskEdit")},
        {value: "remove", icon: "delete_outline", label: Texts.translate("beadTaskDeleteAction"), destructive: true}
    ].filter(entry => !entry.hidden)
}
