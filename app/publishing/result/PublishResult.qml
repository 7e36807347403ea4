import QtQuick
import Tessellane.Components
import Tessellane.Publishing

// Tells that an artwork is with the reviewers now, and what comes next.
FocusScope {
    id: result

    // 0 while the server has not told.
    required property var artworkId
    required property string title
    required property bool isOriginal
    required property bool allowsDownload

    Page {
        id: page
        anchors.fill: parent
        focus: true

        function goBack() { Router.closePages(() => {}) }

        title: Texts.translate("publishResultTitle")
        foot: PageFoot {
            focus: true
            text: Texts.translate("publishResultDone")
            onClicked: page.goBack()
        }

        ColumnPane {
            IconBadge {
                anchors.horizontalCenter: parent.horizontalCenter
                width: 88
                height: 88
                radius: 44
                symbol: "verified"
                tone: AppColors.success
            }
            Label {
                width: parent.width
                text: Texts.translate("publishResultSubmitted")
                size: 20
                font.weight: 800
                horizontalAlignment: Text.AlignHCenter
                wrapMode: Text.Wrap
                Accessible.role: Accessible.Heading
            }
            Label {
                width: parent.width
                text: Texts.translate("publishResultBody", {title: result.title})
                leading: 1.5
                color: AppColors.textSecondary
                horizontalAlignment: Text.AlignHCenter
                wrapMode: Text.Wrap
            }
            SettingTitle { width: parent.width; text: Texts.translate("publishResultSummary") }
            Card {
                width: parent.width
                height: summary.height + 16

                Column {
                    id: summary
                    x: 16
                    y: 8
                    width: parent.width - 2 * x

                    PublishResultRow {
                        symbol: "tag"
                        text: Texts.translate("publishResultArtworkId")
                        value: result.artworkId > 0 ? "#" + result.artworkId : Texts.translate("publishResultIdPending")

                        IconButton {
                            visible: result.artworkId > 0
                            icon.name: "content_copy"
                            iconSize: 18
                            text: Texts.translate("publishResultCopyId")
                            onClicked: {
                                Clipboard.copy(result.artworkId)
                                Layers.showToast(Texts.translate("publishResultIdCopied"))
                            }
                        }
                    }
                    PublishResultRow {
                        symbol: "hourglass_top"
                        text: Texts.translate("publishResultReviewStatus")
                        value: Texts.translate("publishResultReviewing")
                        tone: AppColors.warning
                    }
                    PublishResultRow {
                        symbol: "shield"
                        text: Texts.translate("publishResultOriginalDecl")
                        value: Texts.translate(result.isOriginal ? "publishResultOriginal" : "publishResultNotOriginal")
                        tone: result.isOriginal ? AppColors.accent : AppColors.textSecondary
                    }
                    PublishResultRow {
                        symbol: "download"
                        text: Texts.translate("publishResultDownloadPerm")
                        value: Texts.translate(result.allowsDownload ? "publishResultAllowDownload"
                                                                   : "publishResultDisallowDownload")
                        tone: result.allowsDownload ? AppColors.success : AppColors.textSecondary
                    }
                }
            }
            SettingTitle { width: parent.width; text: Texts.translate("publishResultWhatNext") }
            Repeater {
                model: [
                    {icon: "search", title: "publishResultStep1Title", detail: "publishResultStep1Subtitle"},
                    {icon: "public", title: "publishResultStep2Title", detail: "publishResultStep2Subtitle"},
                    {icon: "favorite_border", title: "publishResultStep3Title", detail: "publishResultStep3Subtitle"}
                ]

                Row {
                    id: step

                    required property var modelData

                    width: parent.width
                    spacing: 12

                    IconBadge { radius: 16; symbol: step.modelData.icon }
                    Column {
                        width: parent.width - 44
                        spacing: 2

                        Label {
                            width: parent.width
                            text: Texts.translate(step.modelData.title)
                            font.weight: 700
                            wrapMode: Text.Wrap
                        }
                        Label {
                            width: parent.width
                            text: Texts.translate(step.modelData.detail)
                            size: 13
                            color: AppColors.textSecondary
                            wrapMode: Text.Wrap
                        }
                    }
                }
            }
        }
    }
}
