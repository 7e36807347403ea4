import QtQuick
import Tessellane.Components
import Tessellane.Account

// An e-mail address and the code that comes there.
Column {
    id: fields

    required property EmailForm form
    property alias firstField: emailField
    property Item next
    readonly property int secondsToWait: form?.secondsToWait ?? 0

    spacing: 14

    FormField {
        id: emailField
        width: parent.width
        form: fields.form
        name: "email"
        next: codeField
        label: Texts.translate("authEmail")
        placeholderText: Texts.translate("authEmailHint")
        iconName: "mail"
        inputMethodHints: Qt.ImhEmailCharactersOnly
    }
    Item {
        width: parent.width
        height: codeField.height

        FormField {
            id: codeField
            width: parent.width - codeButton.width - 10
            form: fields.form
            name: "code"
            next: fields.next
            label: Texts.translate("authVerifyCode")
            placeholderText: Texts.translate("authVerifyCodeHint")
            iconName: "verified"
            inputMethodHints: Qt.ImhDigitsOnly
        }
        TonalButton {
            id: codeButton
            anchors.right: parent.right
            y: codeField.topInset
            width: Math.max(116, implicitWidth)
            height: codeField.background.height
            horizontalPadding: 14
            radius: 12
            text: fields.secondsToWait > 0
                ? Texts.translate("authResendCodeCountdown", {seconds: fields.secondsToWait})
                : Texts.translate("authSendCode")
            loading: fields.form?.sendingCode.running ?? false
            enabled: fields.secondsToWait === 0 && !fields.form?.sending.running
            onClicked: fields.form.requestCode()
        }
    }
}
