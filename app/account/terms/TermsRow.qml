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

        readonly property var pages: ({
            terms: Texts.translate("authTermsOfService"),
            privacy: Texts.translate("authPrivacyPolicy")
        })

        y: 2
        text: Texts.translate("authAgreement", pages)
        checked: row.consent.given
        onClicked: row.consent.given = !checked
    }
    Flow {
        id: sentence
        anchors { left: box.right; leftMargin: 8; right: parent.right; top: parent.top; topMargin: 3 }

        Repeater {
            // Word by word, so that lines can break between them; the places of the links stand in braces.
            model: Texts.translate("authAgreement").match(/(\{\w+\}|[^ {]+) ?/g)

            Loader {
                id: word
                required property string modelData
                readonly property string page: modelData.match(/\{(\w+)\}/)?.[1] ?? ""
                readonly property real gap: modelData.endsWith(" ") ? 4 : 0
                sourceComponent: page ? link : plain

                Component {
                    id: plain
                    Label {
                        rightPadding: word.gap
                        text: word.modelData.trim()
                        size: 12
                        leading: 1.6
                        color: AppColors.textSecondary
                        Accessible.ignored: true // the box tells the whole sentence
                    }
                }
                Component {
                    id: link
                    BareButton {
                        rightPadding: word.gap
                        text: box.pages[word.page]
                        onClicked: WebPages.openOfficial(word.page)
                        contentItem: Label {
                            text: box.pages[word.page]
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
