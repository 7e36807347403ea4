import QtQuick
import Tessellane.Components

// Tells why a form could not be sent, when this concerns none of its fields. Without it, a toast does.
Notice {
    id: box

    readonly property FormEntry entry: FormEntry { control: box; name: "" }
    readonly property string failure: entry.form?.failure ?? ""

    width: parent?.width ?? 0
    visible: failure !== ""
    text: failure ? Texts.translate(failure) : ""
    endRoom: 44
    onTextChanged: Speech.say(text)

    Binding { target: box.entry.form; property: "showsFailure"; value: true }
    IconButton {
        anchors { right: parent.right; rightMargin: 4; verticalCenter: parent.verticalCenter }
        implicitWidth: 32
        implicitHeight: 32
        iconSize: 16
        icon.name: "close"
        text: Texts.translate("commonClose")
        onClicked: box.entry.form.forgetFailure()
    }
}
