import QtQuick
import Tessellane.Components
import Tessellane.Account

// Changes one text of the profile.
FormDialog {
    id: dialog

    required property string field
    property string hint
    property int lengthLimit
    property bool severalLines: false

    onOpened: {
        editor.item.forceActiveFocus()
        if (!severalLines)
            editor.item.selectAll() // whoever types wants another one
    }

    Loader {
        id: editor
        width: parent.width
        sourceComponent: dialog.severalLines ? area : line

        Component {
            id: line
            FormField {
                form: dialog.form
                name: dialog.field
                placeholderText: dialog.hint
                lengthLimit: dialog.lengthLimit
                showsCounter: true
                onAccepted: dialog.send()
            }
        }
        Component {
            id: area
            FormTextArea {
                form: dialog.form
                name: dialog.field
                placeholderText: dialog.hint
                lengthLimit: dialog.lengthLimit
            }
        }
    }
    FailureBox {
        width: parent.width
        form: dialog.form
    }
}
