import Tessellane.Components
import Tessellane.Account

// Sends a picture that did not reach the server, so that nobody has to frame it again.
TextButton {
    required property ProfileEditor editor
    required property string field

    visible: field in editor.faults && editor.unsentPictures.includes(field)
    implicitHeight: 32
    text: Texts.translate("artworkRetry")
    textSize: 13
    enabled: !editor.uploading
    onClicked: editor.sendPictureAgain(field)
}
