import Tessellane.Components
import Tessellane.Library

// What can be done with a work. Answers with the value of an entry.
ActionMenu {
    id: menu

    required property var work
    property string stageText
    property bool canSelect: false
    property string publishingTextKey
    property bool isAnimated: false

    readonly property bool isDraft: work.designStage === "draft"
    readonly property bool isUnpublished: work.publishState === "local"
    readonly property var all: [
        {value: "open", icon: "edit", label: Texts.translate("libraryOpenWork")},
        {value: "select", icon: "checklist", label: Texts.translate("libraryMultiSelectManage"), hidden: !canSelect},
        {divider: true},
        {value: "finalize", icon: "task_alt", label: Texts.translate("workflowMarkFinalized"),
         hint: Texts.translate("workflowMarkFinalizedHint"), hidden: !isDraft},
        {value: "createTask", icon: "add_task", label: Texts.translate("beadTaskCreate"), hidden: isDraft || isAnimated},
        {value: "viewBeads", icon: "grid_on", label: Texts.translate("beadViewerOpen"), hidden: isAnimated},
        {value: "publish", icon: isUnpublished ? "publish" : "cloud_upload",
         label: publishingTextKey && Texts.translate(publishingTextKey), hidden: !publishingTextKey,
         hint: Texts.translate(isUnpublished ? "workflowPublishHint" : "workflowUpdateHint")},
        {value: "reopen", icon: "edit_note", label: Texts.translate("workflowReopenDraft"),
         hint: Texts.translate("workflowReopenDraftHint"), hidden: isDraft || !isUnpublished},
        {value: "rename", icon: "drive_file_rename_outline", label: Texts.translate("assetsRename")},
        {value: "copy", icon: "content_copy", label: Texts.translate("libraryCopyWork")},
        {value: "move", icon: "drive_file_move", label: Texts.translate("libraryMoveFolderTitle")},
        {divider: true},
        {value: "remove", icon: "delete_outline", label: Texts.translate("editorDelete"), destructive: true}
    ]

    minimumWidth: 200
    header: MenuTitle {
        name: Texts.patternName(menu.work.name)
        detail: menu.stageText
    }
    // Until its content is here, a work can only be fetched.
    entries: work.docType === "cloud"
             ? [{value: "open", icon: "cloud_download", label: Texts.translate("syncRestore")}]
             : all.filter(entry => !entry.hidden)
}
