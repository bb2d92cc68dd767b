/*
 * Packs up to four nested masks into flat arrays, one slot per mask, and copies them to materials
 * as shader values. SoftMask calls Begin, then Add from the innermost mask outwards, and then
 * WriteTo for each replacement material; one created later gets the same values. Begin doesn't
 * clear the arrays, so only slots below Depth belong to the current masks.
 */
using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>A soft mask together with those around it, in the form that the shader reads. The nearest one comes first.</summary>
internal sealed class AllMaskParameters
{
    private static readonly string[] s_textures = ["_SoftMask0", "_SoftMask1", "_SoftMask2", "_SoftMask3"];
    private static readonly string[] s_depths = ["SOFTMASK_DEPTH_1", "SOFTMASK_DEPTH_2", "SOFTMASK_DEPTH_3", "SOFTMASK_DEPTH_4"];

    private readonly Texture?[] m_textures = new Texture?[SoftMask.MAX_NESTED_DEPTH];
    /// <summary>
    /// Two rows for each mask: mask 1 has elements 2 and 3.
    /// </summary>
    private readonly Vector4[] m_worldToMask = new Vector4[SoftMask.MAX_NESTED_DEPTH * 2];
    private readonly Vector4[] m_rects = new Vector4[SoftMask.MAX_NESTED_DEPTH];
    private readonly Vector4[] m_rectUVs = new Vector4[SoftMask.MAX_NESTED_DEPTH];
    private readonly Vector4[] m_borders = new Vector4[SoftMask.MAX_NESTED_DEPTH];
    /// <summary>
    /// Sixteen pieces for each mask, so piece 5 of mask 2 is at 2 * 16 + 5 = 37.
    /// </summary>
    private readonly Vector4[] m_uu1Uu2 = new Vector4[SoftMask.MAX_NESTED_DEPTH * SingleMaskParameters.MAX_VARIANTS];
    private readonly Vector4[] m_aa1W = new Vector4[SoftMask.MAX_NESTED_DEPTH * SingleMaskParameters.MAX_VARIANTS];
    private readonly Vector4[] m_repeat = new Vector4[SoftMask.MAX_NESTED_DEPTH * SingleMaskParameters.MAX_VARIANTS];
    private Vector4 m_borderModes;
    private Vector4 m_invertOutsides;
    private bool m_allMasksAreSimple;

    public int Depth { get; private set; }

    public void Begin()
    {
        Depth = 0;
        m_allMasksAreSimple = true;
    }

    /// <summary>
    /// Depth must be below MAX_NESTED_DEPTH, or the index runs past the arrays; SoftMask's loop
    /// checks this before each call.
    /// </summary>
    public void Add(SingleMaskParameters mask)
    {
        int index = Depth++;
        Matrix3x2 matrix = mask.WorldToMask;
        m_textures[index] = mask.ActiveTexture;
        // Each row gathers one output coordinate, so x in the mask is the dot product of this row
        // with (x, y, 1, 0).
        m_worldToMask[index * 2] = new Vector4(matrix.M11, matrix.M21, matrix.M31, 0);
        m_worldToMask[index * 2 + 1] = new Vector4(matrix.M12, matrix.M22, matrix.M32, 0);
        m_rects[index] = mask.MaskRect;
        m_rectUVs[index] = mask.MaskRectUV;
        m_borderModes = m_borderModes.WithElement(index, (float)mask.Mode);
        m_invertOutsides = m_invertOutsides.WithElement(index, mask.IsInverted ? 1 : 0);
        // A simple mask leaves old border values in its slot; its mode, written above, is what
        // tells it apart.
        if (mask.Mode != SoftMask.BorderMode.Simple)
        {
            m_allMasksAreSimple = false;
            m_borders[index] = mask.MaskBorder;
            mask.Uu1Uu2.CopyTo(m_uu1Uu2, index * SingleMaskParameters.MAX_VARIANTS);
            mask.Aa1W.CopyTo(m_aa1W, index * SingleMaskParameters.MAX_VARIANTS);
            mask.Repeat.CopyTo(m_repeat, index * SingleMaskParameters.MAX_VARIANTS);
        }
    }

    public void WriteTo(Material material)
    {
        for (int index = 0; index < SoftMask.MAX_NESTED_DEPTH; index++)
        {
            // Switches the other depths off as well, since a material is kept between draws: at
            // depth 2 only SOFTMASK_DEPTH_2 stays on.
            material.SetKeyword(s_depths[index], Depth == index + 1);
            if (index < Depth && m_textures[index] is { } texture)
            {
                material.Set(s_textures[index], texture);
            }
        }

        material.SetKeyword("SOFTMASK_SIMPLE", m_allMasksAreSimple);
        material.Set("_SoftMask_InvertOutsides", m_invertOutsides);
        material.Set("_SoftMask_WorldToMask", m_worldToMask);
        material.Set("_SoftMask_Rect", m_rects);
        material.Set("_SoftMask_UVRect", m_rectUVs);
        // A single sliced or tiled mask is enough to send the border data of all slots.
        if (!m_allMasksAreSimple)
        {
            material.Set("_SoftMask_BorderMode", m_borderModes);
            material.Set("_SoftMask_BorderRect", m_borders);
            material.Set("_SoftMask_uu1_uu2", m_uu1Uu2);
            material.Set("_SoftMask_aa1_w", m_aa1W);
            material.Set("_SoftMask_repeat", m_repeat);
        }
    }
}
