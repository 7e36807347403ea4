import QtQuick
import Tessellane.Components
import Tessellane.Account

// Tells why a form could not be sent, when this concerns none of its fields.
Notice {
    id: box

    required property AccountForm form
    readonly property string failure: form?.failure ?? ""

    visible: failure !== ""
    text: failure ? Texts.translate(failure) : ""
    endRoom: 44

    IconButton {
        anchors { right: parent.right; rightMargin: 4; verticalCenter: parent.verticalCenter }
        implicitWidth: 32
        implicitHeight: 32
        iconSize: 16
        icon.name: "close"
        text: Texts.translate("commonClose")
        onClicked: box.form.forgetFailure()
    }
}
