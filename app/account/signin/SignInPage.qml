import QtQuick
import Tessellane.Api
import Tessellane.Components
import Tessellane.Account

// Closes with true once somebody has signed in.
AccountPage {
    id: page

    // What the user wanted to do may be open to guests, too.
    property bool offersGuest: true

    message: failureBox
    title: Texts.translate("authLogin")
    heading: Texts.translate("authWelcomeBack")
    subheading: Texts.translate("authLoginSubtitle")

    form: SignInForm {
        id: signIn
        onSucceeded: page.leave()
    }

    PasswordReset {
        id: passwordReset
        onSucceeded: signIn.set("password", "")
    }

    UsernameField {
        focus: true
        next: passwordField
        placeholderText: Texts.translate("authUsernameHint")
    }
    FormLine {
        id: passwordField
        name: "password"
        label: Texts.translate("authPassword")
        iconName: "lock"
        secret: true
        onAccepted: if (signInButton.enabled) signIn.submit()
    }
    TextButton {
        anchors { right: parent.right; rightMargin: -rightPadding } // its text ends where the fields do
        implicitHeight: 32
        text: Texts.translate("authForgotPassword")
        textSize: 13
        enabled: !signInButton.loading
        onClicked: Layers.open("Tessellane.Account/PasswordResetDialog", {form: passwordReset},
                               isReset => { if (isReset) passwordField.forceActiveFocus() })
    }
    FormFailure {
        id: failureBox
    }
    TermsRow {
        width: parent.width
        consent: page.consent
    }
    FilledButton {
        id: signInButton
        width: parent.width
        implicitHeight: 48
        textSize: 15
        textWeight: 700
        icon.name: "login"
        text: Texts.translate("authLogin")
        loading: signIn.sending.running || Auth.state.isLoading
        enabled: page.consent.given
        onClicked: signIn.submit()
    }
    OtherWay {
        anchors.horizontalCenter: parent.horizontalCenter
        question: Texts.translate("authNoAccount")
        text: Texts.translate("authGoRegister")
        onClicked: page.openOther("Tessellane.Account/SignUpPage")
    }
    TextButton {
        anchors.horizontalCenter: parent.horizontalCenter
        visible: page.offersGuest && !Auth.isGuestSession
        implicitHeight: 32
        text: Texts.translate("authGoOnAsGuest")
        textSize: 13
        color: AppColors.textSecondary
        enabled: page.consent.given && !signInButton.loading
        onClicked: signIn.enterAsGuest()
    }
}
