import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Publishing

// Lets the user write tags, and suggests those that others have used. Answers with all tags.
BottomSheet {
    id: sheet

    required property var tags

    title: Texts.translate("publishFieldTags")
    form: TagEntry {
        id: entry
        tags: sheet.tags
        onSucceeded: tags => sheet.closeWith(tags)
    }
    footer: FilledButton {
        Layout.fillWidth: true
        implicitHeight: 48
        text: Texts.translate("editorConfirm")
        onClicked: entry.submit()
    }

    Column {
        width: parent.width
        spacing: 12

        Flow {
            width: parent.width
            visible: entry.tags.length > 0
            spacing: 8

            Repeater {
                model: entry.tags
                TagChip {
                    required property string modelData
                    required property int index
                    tag: modelData
                    onClicked: entry.remove(index)
                }
            }
        }
        TextInputField {
            id: field
            width: parent.width
            focus: true
            visible: entry.tags.length < entry.most
            placeholderText: Texts.translate(entry.tags.length > 0 ? "publishTagInputContinue" : "publishTagInputHint")
            lengthLimit: entry.longest
            filter: text => entry.allowed(text)
            text: entry.text
            onTextChanged: entry.text = text
            onAccepted: entry.add(text)
        }
        SuggestedTags {
            width: parent.width
            visible: entry.isSuggesting && (isLoading || tags.length > 0)
            isLoading: entry.searching.running
            tags: entry.suggestions
            onChosen: name => {
                entry.add(name)
                field.forceActiveFocus()
            }
        }
        Label {
            width: parent.width
            text: entry.tags.length + "/" + entry.most + "  " + Texts.translate("publishTagInputCharOnly")
            size: 12
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
    }
}
