import QtQuick
import Tessellane.Components
import Tessellane.Account

// The box to tick before an account is used, and what one agrees to.
Item {
    id: row

    required property TermsConsent consent

    implicitHeight: Math.max(24, sentence.height)

    CheckBox {
        id: box

        readonly property var words: [
            {text: Texts.translate("authAgreePrefix")},
            {text: Texts.translate("authTermsOfService"), page: "terms"},
            {text: Texts.translate("authAgreeAnd")},
            {text: Texts.translate("authPrivacyPolicy"), page: "privacy"}
        ]

        y: 2
        text: words.map(word => word.text).join(" ")
        checked: row.consent.given
        onClicked: row.consent.given = !checked
    }
    Flow {
        id: sentence
        anchors { left: box.right; leftMargin: 8; right: parent.right; top: parent.top; topMargin: 3 }
        spacing: 4

        Repeater {
            model: box.words

            Loader {
                id: word
                required property var modelData
                sourceComponent: modelData.page ? link : plain

                Component {
                    id: plain
                    Label { text: word.modelData.text; size: 12; leading: 1.6; color: AppColors.textSecondary }
                }
                Component {
                    id: link
                    BareButton {
                        text: word.modelData.text
                        onClicked: WebPages.openOfficial(word.modelData.page)
                        contentItem: Label {
                            text: word.modelData.text
                            size: 12
                            leading: 1.6
                            color: AppColors.accent
                            font.weight: 700
                        }
                    }
                }
            }
        }
    }
}
