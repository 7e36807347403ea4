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

        Ground.isPaper: true
        ground: WarmBackdrop { anchors.fill: parent }
        title: Texts.translate("publishResultTitle")
        foot: PageFoot {
            focus: true
            text: Texts.translate("publishResultDone")
            onClicked: page.goBack()
            otherText: Texts.translate("publishResultBackCreate")
            onOtherClicked: page.goBack()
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
            SectionHeading {
                width: parent.width
                symbol: "receipt_long"
                text: Texts.translate("publishResultSummary")
            }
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
            SectionHeading {
                width: parent.width
                symbol: "route"
                tone: AppColors.success
                text: Texts.translate("publishResultWhatNext")
            }
            Card {
                width: parent.width
                height: steps.height + 32

                Column {
                    id: steps
                    x: 16
                    y: 16
                    width: parent.width - 2 * x

                    PublishResultStep {
                        symbol: "search"
                        text: Texts.translate("publishResultStep1Title")
                        detail: Texts.translate("publishResultStep1Subtitle")
                    }
                    PublishResultStep {
                        symbol: "public"
                        text: Texts.translate("publishResultStep2Title")
                        detail: Texts.translate("publishResultStep2Subtitle")
                    }
                    PublishResultStep {
                        symbol: "favorite_border"
                        text: Texts.translate("publishResultStep3Title")
                        detail: Texts.translate("publishResultStep3Subtitle")
                        isLast: true
                    }
                }
            }
        }
    }
}
