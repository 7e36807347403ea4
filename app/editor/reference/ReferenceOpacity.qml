import Tessellane.Components
import Tessellane.Editor

// How faint the reference picture is.
ReferenceSlider {
    title: Texts.translate("refImageOpacity")
    from: 0.15
    to: 1
    value: ReferenceImageStore.state.opacity
    valueText: Math.round(100 * value) + "%"
    onMoved: value => ReferenceImageStore.change({opacity: value})
}
