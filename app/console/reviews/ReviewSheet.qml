import QtQuick
import Tessellane.Components
import Tessellane.Console

// What the server tells of one entry, once it is there, and below it what has been decided about it so far. It needs a
// title.
BottomSheet {
    id: sheet

    // A LoadedValue, whose reviewLogs may be missing.
    required property var detail
    // Gets that value as `detail.value`.
    property Component summary
    // Names what an entry of the log is about.
    property var headlineOf: log => log.action

    maximumWidth: 720
    maximumShare: 0.72
    leastHeight: 0.72 * windowHeight
    hasCloseButton: true

    Item {
        width: parent.width
        height: 200
        visible: !sheet.detail.value

        LoadingAnimation { anchors.centerIn: parent; visible: !sheet.detail.failure }
        LoadFailedView {
            anchors.centerIn: parent
            width: parent.width
            visible: sheet.detail.failure !== ""
            failure: sheet.detail.failure
            onRetry: sheet.detail.refresh()
        }
    }
    Loader {
        width: parent.width
        active: Boolean(sheet.detail.value)
        visible: active
        sourceComponent: Column {
            spacing: 10

            Loader { width: parent.width; sourceComponent: sheet.summary }
            Label {
                topPadding: 6
                visible: Boolean(sheet.detail.value.reviewLogs)
                text: Texts.translate("adminReviewLog")
                font.weight: 700
            }
            Label {
                visible: sheet.detail.value.reviewLogs?.length === 0
                text: Texts.translate("adminReviewLogEmpty")
                size: 13
                color: AppColors.textSecondary
            }
            Repeater {
                model: sheet.detail.value.reviewLogs

                ReviewLogEntryView {
                    required property var modelData

                    width: parent.width
                    log: modelData
                    headline: sheet.headlineOf(modelData)
                }
            }
        }
    }
}
