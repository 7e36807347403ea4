import QtQuick
import QtQuick.Layouts
import Tessellane.Beads
import Tessellane.Components
import Tessellane.Library

// Gives all patterns with other beads the colours of the active brand in one go.
Page {
    id: page

    title: Texts.translate("beadAdaptBatchTitle")
    foot: PageFoot {
        focus: true
        text: batch.adapting.running ? Texts.translate("beadAdapting")
                                     : Texts.translate("beadAdaptOneKey", {count: batch.count})
        canGoOn: batch.isPossible && !batch.adapting.running
        onClicked: batch.adaptAll()
    }

    BatchAdaptation {
        id: batch
        onFinished: page.leave()
    }

    ListPane {
        gap: 0
        list: batch.pending

        header: Column {
            bottomPadding: 8
            spacing: 12

            TargetCard {
                width: parent.width
                target: batch.target
            }
            Label {
                width: parent.width
                visible: batch.count > 0
                text: Texts.translate(batch.isPossible ? "beadAdaptBatchHint" : "beadAdaptBatchImpossible")
                leading: 1.4
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
            SettingTitle {
                width: parent.width
                visible: batch.count > 0
                text: Texts.translate("beadAdaptPendingCount", {count: batch.count})
            }
        }
        delegate: RowLayout {
            id: row

            required property var modelData

            height: 40
            spacing: 12

            Icon { name: "image"; size: 20; color: AppColors.textSecondary }
            Label {
                Layout.fillWidth: true
                text: Texts.patternName(row.modelData.name)
                elide: Text.ElideRight
            }
            Label { text: `${row.modelData.width}×${row.modelData.height}`; color: AppColors.textSecondary }
        }
        emptyView: EmptyStateView {
            icon: "check_circle"
            title: Texts.translate("beadAdaptNothing")
        }
    }
}
