import QtQuick
import Tessellane.Components

// A few answers that need an explanation, each {value, icon, label, description} with the keys of its texts.
BottomSheet {
    id: sheet

    property var choices: []
    property string current

    scheme: WorkspaceColors

    Column {
        width: parent.width
        spacing: 8

        Repeater {
            model: sheet.choices

            OptionCard {
                required property var modelData

                width: parent.width
                scheme: sheet.scheme
                icon.name: modelData.icon
                text: Texts.translate(modelData.label)
                description: Texts.translate(modelData.description)
                isCurrent: modelData.value === sheet.current
                focus: isCurrent
                Accessible.role: sheet.current ? Accessible.RadioButton : Accessible.Button
                Accessible.checkable: sheet.current !== ""
                Accessible.checked: isCurrent
                onClicked: sheet.closeWith(modelData.value)
            }
        }
    }
}
