import QtQuick
import Tessellane.Components

// Leads to what one agrees to. Long names stand below each other.
Grid {
    spacing: 4
    columns: terms.implicitWidth + spacing + privacy.implicitWidth > parent.width + 2 * terms.leftPadding ? 1 : 2

    TextButton { id: terms; text: Texts.translate("authTermsOfService"); onClicked: WebPages.openOfficial("terms") }
    TextButton { id: privacy; text: Texts.translate("authPrivacyPolicy"); onClicked: WebPages.openOfficial("privacy") }
}
