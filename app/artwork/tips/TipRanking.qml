import QtQuick
import Tessellane.Artwork
import Tessellane.Components

// Those who gave most to a work, in whatever state their list is.
Column {
    id: ranking

    // A LoadedValue of TipLeaders.
    required property var leaders

    spacing: 8

    Repeater {
        model: ranking.leaders.value ?? []
        TipLeaderRow { width: ranking.width }
    }
    Label {
        width: parent.width
        topPadding: 50
        bottomPadding: 50
        visible: ranking.leaders.value?.length === 0
        text: Texts.translate("tipNoRank")
        color: AppColors.textSecondary
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
    }
    LoadFailedView {
        width: parent.width
        visible: !ranking.leaders.value && ranking.leaders.failure !== ""
        failure: ranking.leaders.failure
        isPart: true
        missing: Texts.translate("tipLoadFailed")
        onRetry: ranking.leaders.refresh()
    }
    Item {
        width: parent.width
        height: 120
        visible: !ranking.leaders.value && ranking.leaders.loading
        ProgressRing { anchors.centerIn: parent; size: 30 }
    }
}
