import QtQuick
import Tessellane.Components
import Tessellane.Account

// An e-mail address and the code that comes there.
Column {
    id: fields

    required property EmailForm form
    property alias firstField: emailField
    property Item next
    property string label: Texts.translate("authEmail")
    readonly property int secondsToWait: form?.secondsToWait ?? 0
    readonly property bool sendingCode: form?.sendingCode.running ?? false

    spacing: 14
    onSendingCodeChanged: {
        // The code comes next, unless the user has gone on already.
        if (!sendingCode && secondsToWait > 0 && (emailField.focus || codeButton.focus))
            codeField.forceActiveFocus(Qt.OtherFocusReason)
    }

    FormLine {
        id: emailField
        name: "email"
        next: codeField
        label: fields.label
        placeholderText: Texts.translate("authEmailHint")
        iconName: "mail"
        inputMethodHints: Qt.ImhEmailCharactersOnly
    }
    Item {
        width: parent.width
        height: codeField.height

        FormLine {
            id: codeField
            width: parent.width - codeButton.width - 10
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
            loading: fields.sendingCode
            enabled: fields.secondsToWait === 0 && !fields.form?.sending.running
            onClicked: fields.form.requestCode()
        }
    }
}
