import QtQuick
import Tessellane.Components
import Tessellane.Console

// Which versions of a channel people can use.
Column {
    id: view

    // An AppVersionRecord.
    required property var version
    readonly property bool isEffective: version.status === 1

    spacing: 10

    Item {
        width: parent.width
        height: Math.max(channel.height, 24)

        Icon {
            id: symbol
            anchors.verticalCenter: parent.verticalCenter
            name: AppChannels.symbol(view.version.channel)
            size: 20
            color: AppColors.accent
        }
        Label {
            id: channel
            x: 28
            anchors.verticalCenter: parent.verticalCenter
            width: status.x - x - 8
            text: AppChannels.label(view.version.channel)
            font.weight: 700
            elide: Text.ElideRight
        }
        ToneLabel {
            id: status
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            text: Texts.translate(view.isEffective ? "adminStatusEffective" : "adminStatusOff")
            tone: view.isEffective ? AppColors.success : AppColors.textSecondary
        }
    }
    Grid {
        id: facts
        width: parent.width
        columns: width < 480 ? 2 : 4
        columnSpacing: 12
        rowSpacing: 8

        Repeater {
            model: [["adminVersionLatest", view.version.versionName], ["adminVersionCode", view.version.versionCode],
                    ["adminVersionMin", view.version.minVersionName], ["adminVersionMinCode", view.version.minVersionCode]]

            Column {
                required property var modelData

                width: (facts.width - (facts.columns - 1) * facts.columnSpacing) / facts.columns
                spacing: 2

                Label {
                    width: parent.width
                    text: Texts.translate(modelData[0])
                    size: 12
                    color: AppColors.textSecondary
                    wrapMode: Text.Wrap
                }
                Label { width: parent.width; text: modelData[1] || "–"; font.weight: 600; wrapMode: Text.Wrap }
            }
        }
    }
    Flow {
        width: parent.width
        spacing: 6

        ToneLabel {
            visible: view.version.forceUpdate === 1
            text: Texts.translate("adminVersionForceUpdate")
            tone: AppColors.danger
        }
        ToneLabel {
            visible: Boolean(view.version.downloadUrl)
            text: Texts.translate("adminVersionHasDownload")
            tone: AppColors.accent
        }
        Label {
            visible: text !== ""
            height: 24
            text: ReviewLooks.formatAdminDateTime(view.version.updatedAt, true)
            size: 12
            color: AppColors.textSecondary
        }
    }
    Surface {
        width: parent.width
        height: log.height + 20
        visible: log.text !== ""
        radius: 8
        color: AppColors.panelBackground

        Label {
            id: log
            x: 12
            y: 10
            width: parent.width - 24
            text: view.version.updateLog ?? ""
            size: 13
            leading: 1.4
            wrapMode: Text.Wrap
            maximumLineCount: 3
            elide: Text.ElideRight
        }
    }
}
