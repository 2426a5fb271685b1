namespace Hollowmere;

/// <summary>How one reply looks.</summary>
public class AnswerVisualData
{
    /// <summary>Its text, and the answer that whoever asked gets.</summary>
    public string id = "";

    // Names of sprites; a name that begins with ":" is a text instead.
    public string icon_price = "";
    public string icon_lock = "";
    public string icon_reward = "";

    public string translation = "";
    public bool can_be_picked = true;
    public bool inside_price_is_red;
    public string price_txt = "";
    public string icon_price_quality = "";
    public string icon_reward_quality = "";
    public string icon_lock_quality = "";
    public int n_price;
    public int n_reward;
    public int n_lock;
    public AnswerData? link_to_answer_data;
    public List<AnswerVisualData> answer_visual_datas = [];

    public virtual bool IsDetailed() => icon_price != "" || icon_lock != "" || icon_reward != "";
}

public sealed class MultipleAnswerVisualData : AnswerVisualData
{
    public override bool IsDetailed() => base.IsDetailed() || answer_visual_datas.Exists(static part => part.IsDetailed());
}
