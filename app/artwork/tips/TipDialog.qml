import QtQuick
import QtQuick.Layouts
import Tessellane.Artwork
import Tessellane.Components

// Lets somebody give credits to a work.
LayerDialog {
    id: dialog

    property alias artworkId: tip.artworkId
    property string work

    preferredWidth: 460
    radius: 26
    contentSpacing: 14
    defaultAction: tip.info.value && tabs.current === 0 ? sendButton : null
    form: TipForm {
        id: giving
        tips: ArtworkTips { id: tip; mostLeaders: 20 }
        onSucceeded: dialog.closeWith(true)
    }

    RowLayout {
        width: parent.width
        spacing: 12

        IconBadge { implicitWidth: 38; implicitHeight: 38; symbol: "card_giftcard" }
        ColumnLayout {
            spacing: 1

            Label {
                Layout.fillWidth: true
                text: Texts.translate("tipTitle")
                size: 17
                font.weight: 800
                wrapMode: Text.Wrap
                Accessible.role: Accessible.Heading
            }
            Label {
                Layout.fillWidth: true
                text: dialog.work || Texts.translate("artworkUntitled")
                size: 12.5
                color: AppColors.textSecondary
                elide: Text.ElideRight
            }
        }
        IconButton {
            icon.name: "close"
            text: Texts.translate("commonClose")
            onClicked: dialog.leave()
        }
    }
    PageTabs {
        id: tabs
        width: parent.width
        labels: [Texts.translate("tipGive"), Texts.translate("tipLeaderboard")]
    }
    Loader {
        width: parent.width
        sourceComponent: tabs.current === 1 ? ranking : tip.info.failure ? failed : tip.info.value ? fields : waiting
    }
    actions: FilledButton {
        id: sendButton
        visible: tabs.current === 0 && Boolean(tip.info.value) && !tip.info.failure
        implicitWidth: dialog.width - 48
        implicitHeight: 46
        text: giving.needsAccount ? Texts.translate("tipLoginToTip")
                                  : Texts.translate("tipConfirm", {count: giving.amount})
        textWeight: 700
        enabled: giving.needsAccount || giving.canSend
        loading: giving.sending.running
        onClicked: giving.submit()
    }

    Component { id: fields; TipFields { form: giving } }
    Component {
        id: ranking
        TipRanking { leaders: tip.leaders }
    }
    Component {
        id: waiting
        Item {
            implicitHeight: 150
            ProgressRing { anchors.centerIn: parent; size: 30 }
        }
    }
    Component {
        id: failed
        LoadFailedView {
            failure: tip.info.failure
            missing: Texts.translate("tipLoadFailed")
            onRetry: tip.info.refresh()
        }
    }
}
