import QtQuick
import Tessellane.Components
import Tessellane.Settings

// What the program is and can do, where to find its makers, and what others have made that is in it.
Page {
    id: page

    readonly property string intro: about.info.value?.intro || Texts.translate("aboutUsIntroContent")
    readonly property string supportEmail: about.info.value?.contactEmail || Contact.supportEmail
    readonly property var features: [
        {icon: "brush", key: "aboutUsFeatureEditor"},
        {icon: "select_all", key: "aboutUsFeatureSelect"},
        {icon: "flip", key: "aboutUsFeatureSymmetry"},
        {icon: "layers", key: "aboutUsFeatureLayer"},
        {icon: "palette", key: "aboutUsFeaturePalette"},
        {icon: "image", key: "aboutUsFeatureImageToPixel"},
        {icon: "grid_on", key: "aboutUsFeatureBead"},
        {icon: "inventory_2", key: "aboutUsFeatureInventory"},
        {icon: "checklist", key: "aboutUsFeatureTask"},
        {icon: "folder", key: "aboutUsFeatureProjects"},
        {icon: "share", key: "aboutUsFeatureExport"},
        {icon: "groups", key: "aboutUsFeatureCommunity"}
    ]

    component Title: Label {
        width: parent.width
        topPadding: 20
        size: 17
        font.weight: 800
        wrapMode: Text.Wrap
        Accessible.role: Accessible.Heading
    }
    component Group: Card {
        default property alias content: column.data

        width: parent.width
        height: column.height + 12

        Column {
            id: column
            x: 6
            y: 6
            width: parent.width - 12
        }
    }

    component Link: SettingsRow {
        id: link

        function copy() {
            Clipboard.copy(entry.hint)
            Layers.showToast(Texts.translate("commonCopied"))
        }

        width: parent.width
        onPressAndHold: copy()

        TapHandler { acceptedButtons: Qt.RightButton; onTapped: link.copy() }
        Divider {
            x: 60 // past the symbol
            width: link.width - x
            visible: link.y > 0
        }
    }

    title: Texts.translate("aboutUs")

    AboutProgram { id: about }

    ColumnPane {
        spacing: 12

        Image {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 104
            height: 104
            source: "qrc:/assets/image/logo_mark.png"
            sourceSize.height: Math.round(height * Screen.devicePixelRatio)
        }
        Column {
            width: parent.width
            spacing: 4

            Label {
                width: parent.width
                horizontalAlignment: Text.AlignHCenter
                text: Texts.translate("appTitle")
                size: 26
                font.weight: 900
                wrapMode: Text.Wrap
            }
            Label {
                width: parent.width
                horizontalAlignment: Text.AlignHCenter
                text: Texts.translate("homeHeroCaption")
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
            Label {
                width: parent.width
                horizontalAlignment: Text.AlignHCenter
                text: "v" + about.version
                size: 12.5
                color: AppColors.textSecondary
            }
        }

        Title { text: Texts.translate("aboutUsIntroTitle") }
        Card {
            width: parent.width
            height: introLabel.height + 32

            Label {
                id: introLabel
                x: 16
                y: 16
                width: parent.width - 32
                text: page.intro
                leading: 1.6
                wrapMode: Text.Wrap
            }
        }

        Title { text: Texts.translate("aboutUsFeaturesTitle") }
        Group {
            Repeater {
                model: page.features

                FeatureTile {
                    required property var modelData

                    width: parent.width
                    symbol: modelData.icon
                    text: Texts.translate(modelData.key)
                }
            }
        }

        Title { text: Texts.translate("aboutUsLinksTitle") }
        Group {
            Link {
                entry: ({icon: "language", label: Texts.translate("aboutUsWebsite"),
                         hint: Contact.site.replace("https://", "")})
                onClicked: WebPages.openOfficial("website")
            }
            Link {
                entry: ({icon: "lightbulb", label: Texts.translate("suggestionEntry"),
                         hint: Texts.translate("suggestionEntryHint")})
                onClicked: Router.push("suggestion")
            }
            Link {
                entry: ({icon: "mail", label: Texts.translate("aboutUsContact"), hint: page.supportEmail})
                onClicked: WebPages.open(about.letterTo(page.supportEmail))
            }
            Link {
                entry: ({icon: "description", label: Texts.translate("aboutUsTerms"),
                         hint: Texts.translate("aboutUsTermsHint")})
                onClicked: WebPages.openOfficial("terms")
            }
            Link {
                entry: ({icon: "shield", label: Texts.translate("aboutUsPrivacy"),
                         hint: Texts.translate("aboutUsPrivacyHint")})
                onClicked: WebPages.openOfficial("privacy")
            }
        }

        Title { text: Texts.translate("aboutUsLicencesTitle") }
        Label {
            width: parent.width
            text: Texts.translate("aboutUsLicencesHint")
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
        Group {
            Repeater {
                model: Licences.all

                SettingsRow {
                    required property var modelData

                    width: parent.width
                    entry: ({label: modelData.name, hint: modelData.licence})
                    onClicked: Router.pushView("Tessellane.Settings/LicencePage", {licence: modelData})
                }
            }
        }

        TextButton {
            anchors.horizontalCenter: parent.horizontalCenter
            visible: Language.code.startsWith("zh") && Contact.registrationNumber !== ""
            textSize: 12.5
            text: Contact.registrationNumber
            onClicked: WebPages.open(Contact.registrationLookupUrl)
        }
    }
}
