import QtQuick
import Tessellane.Components
import Tessellane.Publishing

// Tells that an artwork is with the reviewers now, and what comes next.
FocusScope {
    id: page

    // 0 while the server has not told.
    required property var artworkId
    required property string title
    required property bool isOriginal
    required property bool allowsDownload

    readonly property real margin: Math.max(16, (width - 560) / 2)

    function leave() { Router.closePages(() => {}) }

    Rectangle {
        anchors.fill: parent
        color: AppColors.pageBackground
    }
    PageBar {
        id: bar
        width: parent.width
        title: Texts.translate("publishResultTitle")
        onBack: page.leave()
    }
    ScrollingColumn {
        anchors { fill: parent; topMargin: bar.height; bottomMargin: foot.height }
        margin: page.margin
        spacing: 16

        Item { width: 1; height: 8 }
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
            text: Texts.translate("publishResultBody", {title: page.title})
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
                    value: page.artworkId > 0 ? "#" + page.artworkId : Texts.translate("publishResultIdPending")

                    IconButton {
                        visible: page.artworkId > 0
                        icon.name: "content_copy"
                        iconSize: 18
                        text: Texts.translate("publishResultCopyId")
                        onClicked: {
                            Clipboard.copy(page.artworkId)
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
                    value: Texts.translate(page.isOriginal ? "publishResultOriginal" : "publishResultNotOriginal")
                    tone: page.isOriginal ? AppColors.accent : AppColors.textSecondary
                }
                PublishResultRow {
                    symbol: "download"
                    text: Texts.translate("publishResultDownloadPerm")
                    value: Texts.translate(page.allowsDownload ? "publishResultAllowDownload"
                                                               : "publishResultDisallowDownload")
                    tone: page.allowsDownload ? AppColors.success : AppColors.textSecondary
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
        Item { width: 1; height: 8 }
    }
    PageFoot {
        id: foot
        focus: true
        text: Texts.translate("publishResultDone")
        onClicked: page.leave()
    }
}
