import QtQuick
import Tessellane.Components

Row {
    spacing: 4

    TextButton { text: Texts.translate("authTermsOfService"); onClicked: WebPages.openOfficial("terms") }
    TextButton { text: Texts.translate("authPrivacyPolicy"); onClicked: WebPages.openOfficial("privacy") }
}
