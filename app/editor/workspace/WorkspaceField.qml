import QtQuick
import Tessellane.Components

// A line to write in, in a WorkspaceDialog.
TextInputField {
    id: field

    scheme: WorkspaceColors
    selectionColor: Qt.alpha(WorkspaceColors.confirm, 0.4)
    cursorDelegate: TextCaret { shown: field.cursorVisible; size: field.size; color: WorkspaceColors.confirm }
    background: FieldFrame {
        scheme: field.scheme
        radius: 8
        color: WorkspaceColors.depth
        invalid: field.errorText !== ""
        borderWidth: field.activeFocus ? 2 : 1
        borderColor: invalid ? scheme.danger : field.activeFocus ? WorkspaceColors.confirm : scheme.border
    }
}
