import QtQuick
import Tessellane.Components
import Tessellane.Console

// When and from where somebody has signed in.
Column {
    id: facts

    property var login // a LatestLogin, if there is one
    required property var logs

    function timeOf(time: string): string { return ReviewLooks.formatAdminDateTime(time, true, true) }
    function joined(time: string, platform: string, version: string, address = ""): string {
        return [timeOf(time), platform.toUpperCase(), version && "v" + version, address].filter(Boolean).join(" · ")
    }

    spacing: 4

    component Line: SelectableLabel {
        width: facts.width
        visible: text !== ""
        activeFocusOnTab: false
        size: 12
        color: AppColors.textSecondary
    }

    Line {
        readonly property string address: (facts.login?.loginIp ?? "").split(",")[0].trim()
        readonly property string time: facts.timeOf(facts.login?.loginAt ?? "") || Texts.translate("adminNoLogin")

        text: Texts.translate("adminLastLogin", {value: time + (address ? "  (IP: " + address + ")" : "")})
    }
    Line {
        text: facts.login?.lastActiveAt ? Texts.translate("adminLastActive", {
            value: facts.joined(facts.login.lastActiveAt, facts.login.lastActivePlatform, facts.login.lastActiveVersion)
        }) : ""
    }
    Column {
        topPadding: 8
        spacing: 4
        visible: recent.count > 0

        Divider { width: facts.width }
        Label {
            topPadding: 8
            text: Texts.translate("adminLoginLogs", {count: recent.count})
            size: 13
            font.weight: 700
        }
        Repeater {
            id: recent
            model: facts.logs.slice(0, 5)

            Line {
                required property var modelData

                text: facts.joined(modelData.createdAt, modelData.platform, modelData.version, modelData.ip)
            }
        }
    }
}
