import QtQuick
import Tessellane.Components
import Tessellane.Account

// A password to choose, typed twice. `accepted` tells of Enter in the last field.
Column {
    id: fields

    required property AccountForm form
    property alias firstField: passwordField
    property string label: Texts.translate("authPassword")
    property string hint: Texts.translate("authPasswordHint")

    signal accepted()

    spacing: 14

    FormField {
        id: passwordField
        width: parent.width
        form: fields.form
        name: "password"
        next: repeatedField
        label: fields.label
        placeholderText: fields.hint
        iconName: "lock"
        secret: true
    }
    FormField {
        id: repeatedField
        width: parent.width
        form: fields.form
        name: "repeatedPassword"
        label: Texts.translate("authConfirmPassword")
        placeholderText: Texts.translate("authConfirmPasswordHint")
        iconName: "lock"
        secret: true
        onAccepted: fields.accepted()
    }
}
