import QtQuick
import Tessellane.Components
import Tessellane.Community
import Tessellane.Publishing

// Makes an album, or changes one. Closes with the album once it is saved.
Page {
    id: page

    property var album
    readonly property bool isBusy: form.saving.running || removal.removing.running

    function save() {
        const hasName = nameField.text.trim() !== ""
        nameField.errorText = hasName ? "" : Texts.translate("albumFormNameRequired")
        if (hasName)
            form.save()
        else
            nameField.forceActiveFocus()
    }

    title: Texts.translate(album ? "albumFormTitleEdit" : "albumCreate")

    AlbumForm {
        id: form
        album: page.album
        title: nameField.text
        description: descriptionField.text
        isPublic: visibility.isOn
        onSaved: album => { if (page.enabled) Router.back(album) } // else the user has left already
    }
    AlbumRemoval {
        id: removal
        onRemoved: {
            form.forget()
            if (page.enabled)
                Router.back()
        }
    }

    ScrollingColumn {
        anchors { fill: parent; bottomMargin: foot.height }
        margin: Math.max(16, (page.width - 560) / 2)
        spacing: 16

        Item { width: 1; height: 1 }
        TextInputField {
            id: nameField
            width: parent.width
            focus: true
            label: Texts.translate("albumFormNameLabel")
            placeholderText: Texts.translate("albumFormNameHint")
            lengthLimit: 60
            text: page.album?.title ?? ""
            onTextEdited: errorText = ""
            onAccepted: page.save()
        }
        DescriptionField {
            id: descriptionField
            width: parent.width
            label: Texts.translate("albumFormDescLabel")
            placeholderText: Texts.translate("albumFormDescHint")
            lengthLimit: 500
            text: page.album?.description ?? ""
        }
        Card {
            width: parent.width
            height: who.height + 12

            Column {
                id: who
                x: 6
                y: 6
                width: parent.width - 2 * x

                OptionRow {
                    id: visibility
                    isSwitch: true
                    isOn: page.album?.isPublic ?? true
                    icon.name: isOn ? "visibility" : "lock"
                    text: Texts.translate("albumPublic")
                    Accessible.description: hint.text
                    onClicked: isOn = !isOn
                }
                Label {
                    id: hint
                    x: 39
                    width: parent.width - x - 12
                    bottomPadding: 8
                    text: Texts.translate(visibility.isOn ? "albumFormPublicHint" : "albumPrivateOnlyMe")
                    size: 13
                    color: AppColors.textSecondary
                    wrapMode: Text.Wrap
                }
            }
        }
        OutlinedButton {
            width: parent.width
            visible: Boolean(page.album)
            enabled: !page.isBusy
            color: AppColors.danger
            icon.name: "delete_outline"
            text: Texts.translate("albumDeleteTitle")
            onClicked: removal.remove(page.album)
        }
    }
    PageFoot {
        id: foot
        text: Texts.translate(page.album ? "profileSave" : "albumCreate")
        loading: form.saving.running
        canGoOn: !removal.removing.running
        onClicked: page.save()
    }
}
