pragma Singleton
import QtQuick
import Tessellane.Components

// The channels through which people get the program, and the words for what the console knows of them.
QtObject {
    // That of this program.
    readonly property string own: "windows"
    readonly property var labels: ({
        windows: "Windows", ios: "iOS", google_play: "Google Play", huawei: Texts.translate("channelHuawei"),
        xiaomi: Texts.translate("channelXiaomi"), oppo: "OPPO", vivo: "vivo", web: "Web"
    })
    readonly property var symbols: ({
        windows: "desktop_windows", ios: "phone_iphone", google_play: "shop", huawei: "smartphone",
        xiaomi: "smartphone", oppo: "smartphone", vivo: "smartphone", web: "language"
    })
    readonly property var fieldKeys: ({
        channel: "adminVersionChannel", version_name: "adminVersionLatestName", version_code: "adminVersionCode",
        min_version_name: "adminVersionMinName", min_version_code: "adminVersionMinCode",
        download_url: "adminVersionDownloadUrl", update_log: "adminVersionChangelog",
        force_update: "adminVersionForceUpdate", status: "adminVersionStatus"
    })
    readonly property var updateChoices: [{value: 0, label: Texts.translate("adminNo")},
                                          {value: 1, label: Texts.translate("adminYes")}]
    readonly property var statusChoices: [{value: 1, label: Texts.translate("adminStatusEffective")},
                                          {value: 0, label: Texts.translate("adminStatusOff")}]

    function label(channel: string): string { return labels[channel] ?? channel }
    function symbol(channel: string): string { return symbols[channel] ?? "devices" }
    function fieldLabel(name: string): string { return Texts.translate(fieldKeys[name]) }
    function textOf(name: string, value: var): string {
        const choices = ({force_update: updateChoices, status: statusChoices})[name] ?? []
        return choices.find(choice => choice.value === value)?.label
            ?? (name === "channel" ? label(value) : String(value ?? ""))
    }
}
