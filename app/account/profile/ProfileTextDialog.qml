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

    form: ProfileText { field: dialog.field }

    FormLine {
        id: line
        name: "text"
        visible: !dialog.severalLines
        focus: visible
        placeholderText: dialog.hint
        lengthLimit: dialog.lengthLimit
        showsCounter: true
        selectsOnFocus: text !== "" && !dialog.loss // whoever types wants another one
    }
    FormText {
        name: "text"
        visible: dialog.severalLines
        focus: visible
        placeholderText: dialog.hint
        lengthLimit: dialog.lengthLimit
    }
    FormFailure {}
}
