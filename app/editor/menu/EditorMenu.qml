import QtQuick
import QtQuick.Layouts
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// Everything that can be done with the open document. Answers with the value of an entry.
PopupMenu {
    id: menu

    required property OpenDocument document
    property bool isBasic: false
    property real top: 8

    readonly property var exports: [
        {value: "export_pxa", icon: "upload_file", label: Texts.translate("editorExportFile"),
         shortcut: Shortcuts.textOf("exportPxa")},
        {value: "export_image", icon: "image", label: Texts.translate("exportImageTitle"),
         shortcut: Shortcuts.textOf("exportImage")},
        {value: "export_animation", icon: "gif_box", label: Texts.translate("exportAnimationTitle"),
         hidden: !document.isAnimated},
        {value: "export_blueprint", icon: "grid_on", label: Texts.translate("exportBlueprintTitle")}
    ].filter(entry => !entry.hidden)
    readonly property var tools: [
        {value: "guidelines", icon: "tune", label: Texts.translate("editorManageGuidelines"),
         shortcut: Shortcuts.textOf("manageGuidelines")},
        ...ColorTools.entries,
        {value: "mirror", icon: "flip", label: Texts.translate("editorMirrorFlip")},
        {value: "horizontal", icon: "swap_horiz", label: Texts.translate("editorEnableYSymmetry"),
         shortcut: Shortcuts.textOf("toggleHorizontalSymmetry"),
         checked: ["horizontal", "both"].includes(Tools.settings.symmetryMode)},
        {value: "vertical", icon: "swap_vert", label: Texts.translate("editorEnableXSymmetry"),
         shortcut: Shortcuts.textOf("toggleVerticalSymmetry"),
         checked: ["vertical", "both"].includes(Tools.settings.symmetryMode)}
    ]

    maximumWidth: 340
    // What the user points at stays there when entries open below it.
    height: Math.min(implicitHeight, windowHeight - 8 - top)
    onOpened: top = contentItem.mapToItem(null, 0, -topPadding).y
    header: RowLayout {
        Label {
            Layout.fillWidth: true
            Layout.preferredWidth: 80
            Layout.preferredHeight: 32
            Layout.leftMargin: 12
            text: menu.document.name
            size: 13
            font.weight: 700
            elide: Text.ElideRight
            verticalAlignment: Text.AlignVCenter
        }
        ToneLabel { Layout.rightMargin: 4; symbol: "sell"; text: menu.document.statusText }
    }
    entries: [
        {divider: true},
        {value: "save", icon: "save", label: Texts.translate("editorSave"), shortcut: Shortcuts.textOf("saveProject")},
        {value: "save_settings", icon: "tune", label: Texts.translate("editorSaveSettings")},
        {value: "save_publish", icon: "publish",
         label: document.publishingTextKey && Texts.translate(document.publishingTextKey),
         hidden: !document.publishingTextKey},
        {value: "mark_finalized", icon: "task_alt", label: Texts.translate("workflowMarkFinalized"),
         hidden: document.designStage !== "draft"},
        {value: "statistics", icon: "bar_chart", label: Texts.translate("editorStatistics")},
        {divider: true},
        ...(isBasic ? exports
                    : [{icon: "download", label: Texts.translate("editorExportMenu"), entries: exports}]),
        {value: "open_pxa", icon: "folder_open", label: Texts.translate("editorOpenFile"),
         shortcut: Shortcuts.textOf("openPxa")},
        {value: "projects", icon: "collections_bookmark", label: Texts.translate("editorOpenOther")},
        {divider: true},
        {icon: "dashboard_customize", label: Texts.translate("editorShowViewControls"), entries: tools,
         hidden: isBasic},
        {value: "reset_view", icon: "fit_screen", label: Texts.translate("editorCanvasReset"), hidden: isBasic,
         shortcut: Shortcuts.textOf("resetView")},
        {value: "reference", icon: "add_photo_alternate", hidden: isBasic,
         label: Texts.translate(ReferenceImageStore.state.image ? "editorRefQuickControls" : "editorAddReferenceImage")},
        {value: "settings", icon: "settings", label: Texts.translate("editorCanvasSettings"), hidden: isBasic},
        {value: "shortcuts", icon: "keyboard", label: Texts.translate("shortcutCheatsheetLabel"),
         shortcut: Shortcuts.textOf("openShortcutCheatsheet")},
        {value: "mode", icon: isBasic ? "tune" : "auto_awesome",
         label: Texts.translate(isBasic ? "basicEditorSwitchAdvanced" : "basicEditorSwitchBasic")},
        {divider: true},
        {value: "clear", icon: "delete_sweep", label: Texts.translate("editorClearCanvas"), destructive: true},
        {value: "exit", icon: "logout", label: Texts.translate("editorExit")}
    ].filter(entry => !entry.hidden)
}
