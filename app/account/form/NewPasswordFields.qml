import QtQuick
import Tessellane.Components

// A password to choose, typed twice. `accepted` tells of Enter in the last field.
Column {
    id: fields

    property alias firstField: passwordField
    property string label: Texts.translate("authPassword")
    property string hint: Texts.translate("authPasswordHint")

    signal accepted()

    spacing: 14

    FormLine {
        id: passwordField
        name: "password"
        next: repeatedField
        label: fields.label
        placeholderText: fields.hint
        iconName: "lock"
        secret: true
    }
    FormLine {
        id: repeatedField
        name: "repeatedPassword"
        label: Texts.translate("authConfirmPassword")
        placeholderText: Texts.translate("authConfirmPasswordHint")
        iconName: "lock"
        secret: true
        onAccepted: fields.accepted()
    }
}
