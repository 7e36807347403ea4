import QtQuick
import Tessellane.Api
import Tessellane.Components
import Tessellane.Account

// Closes with true once somebody has got an account and is signed in with it.
AccountPage {
    id: page

    property alias inviteCode: signUp.inviteCode

    message: failureBox
    title: Texts.translate("authRegister")
    heading: Texts.translate("authCreateAccount")
    subheading: Texts.translate("authJoinCommunity")

    form: SignUpForm {
        id: signUp
        onSucceeded: page.leave()
    }

    UsernameField {
        focus: true
        next: nicknameField
        placeholderText: Texts.translate("authUsernameRange")
    }
    FormLine {
        id: nicknameField
        name: "nickname"
        next: signUp.asksForEmail ? emailFields.firstField : passwords.firstField
        label: Texts.translate("authNickname")
        placeholderText: Texts.translate("authNicknameHint")
        iconName: "badge"
    }
    EmailFields {
        id: emailFields
        width: parent.width
        visible: signUp.asksForEmail
        onVisibleChanged: if (visible && signUp.failure === "apiEmailVerifyRequired") firstField.forceActiveFocus()
        form: signUp
        next: passwords.firstField
    }
    NewPasswordFields {
        id: passwords
        width: parent.width
        onAccepted: if (signUpButton.enabled) signUp.submit()
    }
    FormLine {
        visible: Auth.state.appConfig.features.inviteEnabled
        name: "inviteCode"
        label: Texts.translate("authInviteCode")
        placeholderText: Texts.translate("authInviteCodeHint")
        iconName: "card_giftcard"
        onAccepted: if (signUpButton.enabled) signUp.submit()
    }
    TermsRow {
        width: parent.width
        consent: page.consent
    }
    FormFailure {
        id: failureBox
    }
    FilledButton {
        id: signUpButton
        width: parent.width
        implicitHeight: 48
        textSize: 15
        textWeight: 700
        icon.name: "person_add"
        text: Texts.translate("authRegister")
        loading: signUp.sending.running || Auth.state.isLoading
        enabled: page.consent.given
        onClicked: signUp.submit()
    }
    OtherWay {
        anchors.horizontalCenter: parent.horizontalCenter
        question: Texts.translate("authHasAccount")
        text: Texts.translate("authGoLogin")
        onClicked: page.openOther("Tessellane.Account/SignInPage")
    }
}
