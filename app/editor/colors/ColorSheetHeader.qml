import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Editor

// What the colour sheet shows, or how many colours are marked there, and the commands for it.
RowLayout {
    id: header

    required property string title
    required property OfferedColors colors
    required property bool isManaging

    signal managingWanted(wanted: bool)
    signal ownColorWanted()

    spacing: 8

    component Command: OptionIconButton {
        implicitWidth: 28
        implicitHeight: 28
        radius: 6
        fillColor: scheme.panelBackground
    }

    Label {
        text: header.isManaging ? Texts.translate("editorSelectedCount", {count: header.colors.selectedCount})
                                : header.title
        size: 14
        font.weight: 600
        color: WorkspaceColors.textPrimary
        elide: Text.ElideRight
    }
    Label {
        Layout.fillWidth: true
        text: header.isManaging ? "" : `(${header.colors.total})`
        size: 12
        color: WorkspaceColors.textSecondary
    }
    Command {
        visible: header.colors.takesOwnColors && !header.isManaging
        icon.name: "add"
        text: Texts.translate("editorAddOwnColor")
        onClicked: header.ownColorWanted()
    }
    ColorFilterButton { scheme: WorkspaceColors; visible: !header.isManaging }
    Command {
        id: enterButton
        visible: !header.isManaging
        icon.name: "edit"
        text: Texts.translate("editorEnterManageMode")
        onClicked: {
            header.managingWanted(true)
            exitButton.forceActiveFocus(focusReason)
        }
    }
    Command {
        visible: header.isManaging
        enabled: header.colors.total > 0
        icon.name: header.colors.isAllSelected ? "deselect" : "select_all"
        text: Texts.translate(header.colors.isAllSelected ? "editorCancelSelection" : "editorSelectAll")
        onClicked: header.colors.toggleAll()
    }
    Command {
        id: exitButton
        visible: header.isManaging
        icon.name: "close"
        text: Texts.translate("editorExitManageMode")
        onClicked: {
            header.managingWanted(false)
            enterButton.forceActiveFocus(focusReason)
        }
    }
}
