import QtQuick
import Tessellane.Components
import Tessellane.Community
import Tessellane.Publishing

// Makes an album, or changes one. Closes with the album once it is saved.
FormPage {
    id: page

    property var album

    title: Texts.translate(album ? "albumFormTitleEdit" : "albumCreate")
    sendLabel: Texts.translate(album ? "profileSave" : "albumCreate")
    canSend: !removal.removing.running
    form: AlbumForm { album: page.album }

    AlbumRemoval {
        id: removal
        onRemoved: {
            page.form.forget()
            page.leave()
        }
    }
    FormLine {
        name: "title"
        focus: true
        label: Texts.translate("albumFormNameLabel")
        placeholderText: Texts.translate("albumFormNameHint")
        lengthLimit: 60
        onAccepted: page.form.submit()
    }
    FormText {
        name: "description"
        label: Texts.translate("albumFormDescLabel")
        placeholderText: Texts.translate("albumFormDescHint")
        lengthLimit: 500
    }
    Card {
        width: parent.width
        height: who.height + 12

        FormSwitch {
            id: who
            x: 6
            y: 6
            width: parent.width - 2 * x
            name: "isPublic"
            icon.name: isOn ? "visibility" : "lock"
            text: Texts.translate("albumPublic")
            detail: Texts.translate(isOn ? "albumFormPublicHint" : "albumPrivateOnlyMe")
        }
    }
    OutlinedButton {
        width: parent.width
        visible: Boolean(page.album)
        color: AppColors.danger
        icon.name: "delete_outline"
        text: Texts.translate("albumDeleteTitle")
        loading: removal.removing.running
        onClicked: removal.remove(page.album)
    }
}
